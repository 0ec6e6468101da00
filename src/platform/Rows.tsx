/** `Rows` hold those of a long table or bill, one under the other; a `Row` is a box of its own for one that changes. */
export { View as Row, View as Rows } from 'react-native';
