import { createStackNavigator } from '@react-navigation/stack';
import { StyleSheet, View } from 'react-native';
import { lazyScreen } from './lazyScreen';
import { lookOptions, stackOptions } from './stackOptions';
import type { RouteName } from './routeLooks';
import { routeLooks } from './routeLooks';
import { ScreenFrame } from './ScreenFrame';
import { screens } from './routes';
import { Tabs } from './tabs/Tabs';
import { useColors } from './ui/theme';
import { unbuiltScreen } from './UnbuiltScreen';

const Stack = createStackNavigator();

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
        screenLayout={ScreenFrame}
      >
        {(Object.keys(routeLooks) as RouteName[]).map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            options={lookOptions(routeLooks[name])}
            component={name === 'TabsStack' ? Tabs : lazyScreen(screens[name] ?? unbuiltScreen)}
          />
        ))}
      </Stack.Navigator>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
