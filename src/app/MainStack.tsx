/*
 * Builds the signed-in stack from `routeLooks`: each key there becomes one screen, with
 * `TabsStack` at the bottom. A screen's component is looked up by the same name in `shell`, then
 * among the lazily fetched ones. `Frame` wraps every screen, so loading and failure are dealt with
 * per screen and the rest of the stack stays usable.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { createStackNavigator } from './navigators';
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { lazyScreens } from './lazyScreen';
import { lookOptions, stackOptions } from './stackOptions';
import type { RouteName } from './routeLooks';
import { routeLooks } from './routeLooks';
import { ownBack } from './ownBack';
import { BrokenWhole, ScreenFrame } from './ScreenFrame';
import { screens } from './routes';
import Modal from './sheets/Modal';
import { Tabs } from './tabs/Tabs';
import { useColors } from './ui/theme';
import { UnbuiltScreen } from './UnbuiltScreen';

const Stack = createStackNavigator();
/**
 * Built once, outside the component: `lazyScreens` makes new component types at each call, and new
 * types during a draw would remount open screens and lose their state.
 */
const built = lazyScreens(screens);

/** These can't be waited for: they are there as soon as a member is. */
const shell: Partial<Record<RouteName, ComponentType>> = { TabsStack: Tabs, Modal };

interface FrameProps {
  children: ReactNode;
  options: StackNavigationOptions;
}

function Frame({ children, options }: FrameProps) {
  // With an opaque header, `undefined` lets `ScreenFrame` fall back to its own default; a hidden
  // or transparent header gets `BrokenWhole` instead.
  const hasHeader = options.headerShown && !options.headerTransparent;
  return <ScreenFrame failed={hasHeader ? undefined : BrokenWhole}>{children}</ScreenFrame>;
}

/** Everything a signed-in member can open, over the five tabs. */
export default function MainStack() {
  const { backgroundColor } = useColors();
  return (
    <View style={[styles.fill, { backgroundColor }]}>
      <Stack.Navigator
        initialRouteName="TabsStack"
        screenOptions={{
          ...stackOptions,
          cardStyle: [stackOptions.cardStyle, { backgroundColor }],
        }}
        screenLayout={Frame}
        UNSTABLE_router={ownBack}
      >
        {(Object.keys(routeLooks) as RouteName[]).map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            options={lookOptions(routeLooks[name])}
            component={shell[name] ?? built[name] ?? UnbuiltScreen}
          />
        ))}
      </Stack.Navigator>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
