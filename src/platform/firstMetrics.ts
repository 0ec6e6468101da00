/** The window's size and safe edges, known before anything is drawn. */
export { initialWindowMetrics as firstMetrics } from 'react-native-safe-area-context';
