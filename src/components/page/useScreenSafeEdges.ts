import { createContext, useContext } from 'react';
import type { Edge } from 'react-native-safe-area-context';

const alone: Edge[] = ['bottom', 'left', 'right'];
/** The tab bar looks after the bottom edge. */
export const aboveTabBar: Edge[] = ['left', 'right'];

export const ScreenSafeEdges = createContext(alone);

/** The edges a screen keeps clear of. */
export const useScreenSafeEdges = () => useContext(ScreenSafeEdges);
