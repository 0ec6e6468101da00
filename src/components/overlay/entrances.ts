import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Where a moving view comes from, in widths or heights of the window. */
export const slides = {
  slideInUp: { axis: 'Y', from: 1 },
  slideInDown: { axis: 'Y', from: -1 },
  slideInRight: { axis: 'X', from: 1 },
  slideInLeft: { axis: 'X', from: -1 },
} as const;

export type Entrance = keyof typeof slides | 'fadeIn';

export type MovingProps = {
  from: Entrance;
  isShown: boolean;
  inMs: number;
  outMs: number;
  /** Runs when the view has gone the way it came. */
  onLeft?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};
