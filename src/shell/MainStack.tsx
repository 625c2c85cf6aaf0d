import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType, ReactNode } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { added } from '../shared/open/added';
import type { ScreenLook } from '../shared/open/feature';
import { lazyScreen } from '../shared/open/later';
import Modal from '../shared/stack/Modal';
import { createStackNavigator } from '../shared/stack/navigators';
import { BrokenWhole, ScreenFrame } from '../shared/stack/ScreenFrame';
import { lookOptions, stackOptions } from '../shared/stack/stackOptions';
import { getState } from '../shared/state/store';
import { tabNames } from '../shared/state/tabNames';
import { AllAbove } from '../shared/ui/Above';
import { useColors } from '../shared/ui/theme';
import { LightSigns } from '../shared/ui/useBars';
import { useLanguage } from '../shared/words/texts';
import { ownPlace } from './ownPlace';
import { Tabs } from './tabs/Tabs';

const Stack = createStackNavigator();

interface StackScreen extends ScreenLook {
  Body: ComponentType;
}

const isTab = (name: string) => tabNames.some((tab) => tab === name);

/**
 * Those of the staff stand there for staff alone: whatever would lead somebody else to one, a push or a
 * place kept from before, leads nowhere.
 */
function screensFor(isStaff: boolean): [name: string, screen: StackScreen][] {
  return [
    // These can't be waited for: they are there as soon as a member is.
    ['TabsStack', { Body: Tabs, header: false }],
    ['Modal', { Body: Modal, header: false, over: true, still: true }],
    ...Object.entries(added.screens).flatMap(([name, screen]): [string, StackScreen][] =>
      screen && !isTab(name) && (isStaff || !screen.staff)
        ? [[name, { ...screen, Body: lazyScreen(screen.load) }]]
        : [],
    ),
  ];
}

interface FrameProps {
  children: ReactNode;
  options: StackNavigationOptions;
}

function Frame({ children, options }: FrameProps) {
  const hasHeader = options.headerShown && !options.headerTransparent;
  return (
    <ScreenFrame failed={hasHeader ? undefined : BrokenWhole}>
      {options.headerTintColor === 'white' && <LightSigns whole={!options.headerShown} />}
      {children}
    </ScreenFrame>
  );
}

/** Everything a signed-in member can open, over the five tabs. */
export default function MainStack() {
  const { backgroundColor } = useColors();
  const language = useLanguage();
  const [screens] = useState(() => screensFor(getState().profileUpdate.userStatus > 0));
  return (
    <View style={[styles.fill, { backgroundColor }]}>
      <Stack.Navigator
        initialRouteName="TabsStack"
        screenOptions={{
          ...stackOptions,
          cardStyle: [stackOptions.cardStyle, { backgroundColor }],
        }}
        screenLayout={(screen) => <Frame {...screen} />}
        UNSTABLE_router={ownPlace}
      >
        {screens.map(([name, { Body, ...look }]) => (
          <Stack.Screen
            key={name}
            name={name}
            options={lookOptions(look, language)}
            component={Body}
            getId={look.once && (() => name)}
          />
        ))}
      </Stack.Navigator>
      <AllAbove />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
