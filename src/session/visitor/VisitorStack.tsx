import { createStackNavigator } from '@react-navigation/stack';
import { useState } from 'react';
import { lazyScreens } from '../../app/lazyScreen';
import Modal from '../../app/sheets/Modal';
import { ScreenFrame } from '../../app/ScreenFrame';
import { lookOptions, stackOptions } from '../../app/stackOptions';
import { LanguageContext } from '../../app/ui/texts';
import { ChooseLanguage } from './ChooseLanguage';
import { deviceLanguage } from './deviceLanguage';
import HomeUnlogged from './HomeUnlogged';

const Stack = createStackNavigator();

const later = lazyScreens({
  Register: () => import('./Register'),
  Forgot: () => import('./Forgot'),
});

const over = lookOptions({ header: false, over: true, still: true });
const clear = lookOptions({ header: true, clear: true, tint: 'white', align: 'left' });

/** What can be opened without an account. */
export default function VisitorStack() {
  const [language, setLanguage] = useState(deviceLanguage);
  return (
    <LanguageContext value={language}>
      <ChooseLanguage value={setLanguage}>
        <Stack.Navigator
          screenOptions={{
            ...stackOptions,
            cardStyle: [stackOptions.cardStyle, { backgroundColor: '#960060' }],
          }}
          screenLayout={ScreenFrame}
        >
          <Stack.Screen
            name="HomeUnlogged"
            component={HomeUnlogged}
            options={{ headerShown: false }}
          />
          <Stack.Screen name="Modal" component={Modal} options={over} />
          <Stack.Screen name="Register" component={later.Register!} options={clear} />
          <Stack.Screen name="Forgot" component={later.Forgot!} options={clear} />
        </Stack.Navigator>
      </ChooseLanguage>
    </LanguageContext>
  );
}
