import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

export interface BoxProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export interface WordsProps {
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
  /** What doesn't fit into so many lines is left out. */
  lines?: number;
  /** Stands within other words and looks like them. */
  within?: boolean;
  /** What it says to those who can't see it; null for mere decoration. */
  label?: string | null;
  onPress?: () => void;
}

export interface TapProps extends BoxProps {
  /** Without it there is nothing to press. */
  onPress?: () => void;
  /** What it does, where its own words don't say it. */
  label?: string;
  /** For something that is on or off. */
  selected?: boolean;
  /** How far around it a finger still hits it. */
  slop?: number;
  /** Held for a quarter of a second. */
  onHold?: () => void;
}

export interface GroundProps extends BoxProps {
  onPress?: () => void;
  /** Held for a quarter of a second. */
  onHold?: () => void;
  label?: string;
}
