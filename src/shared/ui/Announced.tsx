import type { ComponentType, ReactNode } from 'react';
import { View } from 'react-native';

/** A browser reads a `status` or an `alert` out by itself, whatever element bears the role. */
export const announced = <Props,>(Element: ComponentType<Props>) => Element;

/** A view that is a `status` or an `alert`. `Text` and `Motion` can be one, too. */
export const Announced = View;

/** Around each screen and sheet. */
export const AnnouncedWithin = ({ children }: { children: ReactNode }) => children;
