import type { RouteProp } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';

/**
 * Every screen and sheet by name, with what it is opened with. Each feature adds its own to these
 * two in its `feature.ts`, so that anything may open them without knowing where they stand.
 */
declare global {
  interface Screens {}
  interface Sheets {}
}

export type ScreenName = keyof Screens;
export type SheetName = keyof Sheets;

export type ScreenParams = { [Name in ScreenName]: Screens[Name] };
export type SheetParams = { [Name in SheetName]: Sheets[Name] };

/** What a screen is given: `export default function HashtagsShow({ route }: ScreenProps<'HashtagsShow'>)`. */
export interface ScreenProps<Name extends ScreenName> {
  route: RouteProp<ScreenParams, Name>;
  navigation: StackNavigationProp<ScreenParams, Name>;
}

/** What the body of a sheet is given. */
export type SheetProps<Name extends SheetName> = SheetParams[Name];

/** Those that open by their name alone. */
export type PlainScreen = {
  [Name in ScreenName]: undefined extends Screens[Name] ? Name : never;
}[ScreenName];

/** What a call that opens something takes besides its name. */
export type Opening<Params> = undefined extends Params ? [params?: Params] : [params: Params];
