import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { StackNavigationState } from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { createStackNavigator as createPhoneStack } from '@react-navigation/stack';
import type { ComponentProps, ReactNode } from 'react';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** The phone's own ways: screens slide in and follow the finger back. */
export { createBottomTabNavigator as createTabNavigator };

export const createStackNavigator = (() => {
  const Stack = createPhoneStack();
  const Navigator = (props: ComponentProps<typeof Stack.Navigator>) => (
    <Stack.Navigator layout={CalmChange} {...props} />
  );
  return { ...Stack, Navigator };
}) as unknown as typeof createPhoneStack;

interface CalmChangeProps {
  state: StackNavigationState<Record<string, object | undefined>>;
  descriptors: Record<string, { options: StackNavigationOptions }>;
  children: ReactNode;
}

/** The second touch of a double tap isn't meant for the screen that the first has led to. */
function CalmChange({ state, descriptors, children }: CalmChangeProps) {
  // Sheets lie over a screen without taking its place.
  const screen = state.routes.findLast(
    ({ key }) => descriptors[key]?.options.presentation !== 'transparentModal',
  )?.key;
  const [calm, setCalm] = useState(screen);
  useEffect(() => {
    const end = setTimeout(setCalm, 300, screen);
    return () => clearTimeout(end);
  }, [screen]);
  return (
    <>
      {children}
      {calm !== screen && <View collapsable={false} style={StyleSheet.absoluteFill} />}
    </>
  );
}
