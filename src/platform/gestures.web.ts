/** The gesture library needs no root in a browser, so it is loaded with the first view that uses it. */
export { View as GestureRoot } from 'react-native';
