import type { ComponentType } from 'react';
import type { GestureResponderEvent, TextProps, ViewProps } from 'react-native';

/** What becomes of a touch. Times in milliseconds, from the finger on. */
export interface Press {
  onPress?: (event: GestureResponderEvent) => void;
  onLongPress?: () => void;
  onPressIn?: () => void;
  onPressOut?: () => void;
  delayLongPress?: number;
  delayPressIn?: number;
  hitSlop?: number;
}

/** What a view is given so that it hears of touches; null: it needn't. */
export type UsePresses = (press: Press | null) => ViewProps | null;

export type PlainViews = ComponentType<ViewProps>;
export type PlainTexts = ComponentType<TextProps>;
