/** Holds the rows of a long table, one under the other. */
export { View as Rows } from 'react-native';
