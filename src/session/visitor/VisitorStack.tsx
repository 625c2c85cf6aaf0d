/*
 * Sets up the navigation for visitors: the home screen and a modal come with this module, while
 * the screens to register and to recover an account are loaded on demand. The language lives here
 * as state, starts as that of the device and reaches the screens through LanguageContext;
 * ChooseLanguage hands down the setter, so a choice made further below renders the whole stack
 * again.
 */
import { createStackNavigator } from '../../shared/stack/navigators';
import { useEffect, useState } from 'react';
import { fetchSoon, lazyScreen } from '../../shared/open/later';
import { Lost } from '../../shared/stack/Lost';
import { PageLanguage } from '../../shared/stack/PageLanguage';
import Modal from '../../shared/stack/Modal';
import { ScreenFrame } from '../../shared/stack/ScreenFrame';
import { lookOptions, stackOptions } from '../../shared/stack/stackOptions';
import { LanguageContext } from '../../shared/words/texts';
import { ColorsContext, getThemeColor } from '../../shared/ui/theme';
import { ChooseLanguage } from './ChooseLanguage';
import { deviceLanguage } from './deviceLanguage';
import HomeUnlogged from './HomeUnlogged';
import * as texts from './texts';

const Stack = createStackNavigator();

/**
 * The same import functions serve lazyScreen and fetchSoon. A module is loaded once however often
 * it is imported, so what was fetched early is there when the screen opens.
 */
const next = {
  Register: () => import('./Register'),
  Forgot: () => import('./Forgot'),
};
const Register = lazyScreen(next.Register);
const Forgot = lazyScreen(next.Forgot);

/** What can be opened without an account. */
export default function VisitorStack() {
  // The function itself is passed, not its result, so the device is asked on the first render
  // only.
  const [language, setLanguage] = useState(deviceLanguage);
  const clear = lookOptions({ clear: true, tint: 'white' }, language);
  // One of them is most likely where the visitor goes from here.
  useEffect(() => void fetchSoon(next.Register, next.Forgot), []);

  // The titles are taken from texts by language, as this component stands outside the
  // LanguageContext that it provides and a hook here wouldn't see its value. In screenOptions,
  // cardStyle comes after the spread, which would otherwise put the plain one back; within the
  // array the later background wins.
  return (
    <LanguageContext value={language}>
      <PageLanguage />
      <ChooseLanguage value={setLanguage}>
        <ColorsContext value={getThemeColor('white')}>
          <Stack.Navigator
            screenOptions={{
              ...stackOptions,
              cardStyle: [stackOptions.cardStyle, { backgroundColor: '#960060' }],
            }}
            screenLayout={({ children }) => <ScreenFrame failed={Lost}>{children}</ScreenFrame>}
          >
            <Stack.Screen
              name="HomeUnlogged"
              component={HomeUnlogged}
              options={{ headerShown: false }}
            />
            <Stack.Screen
              name="Modal"
              component={Modal}
              options={lookOptions({ header: false, over: true, still: true }, language)}
            />
            <Stack.Screen
              name="Register"
              component={Register}
              options={{ ...clear, title: texts.Register[language].title }}
            />
            <Stack.Screen
              name="Forgot"
              component={Forgot}
              options={{ ...clear, title: texts.Forgot[language].title }}
            />
          </Stack.Navigator>
        </ColorsContext>
      </ChooseLanguage>
    </LanguageContext>
  );
}
