import { record } from './standIn';

type Signs = 'light' | 'dark';

/**
 * Gives the bar below the app a colour, and the signs above and below a tone to fit. In a
 * browser also what shows behind the page, when it is pulled beyond its end.
 */
export function colourSystemBars(colour: string, _above: Signs, _below = _above): void {
  const known = document.querySelector<HTMLMetaElement>('meta[name="theme-color"]');
  const meta = known ?? document.head.appendChild(document.createElement('meta'));
  meta.name = 'theme-color';
  meta.content = colour;
  document.documentElement.style.setProperty('--ground', colour);
}

/** Takes the bar below away, where a phone has one: a touch beside a game must not leave it. */
export function hideNavigationBar(hidden: boolean): void {
  record('navigationBar', hidden ? 'hidden' : 'shown');
}

/** Takes the phone's bars away for what wants the whole screen, and brings them back. */
export function hideSystemBars(hidden: boolean): void {
  record('systemBars', hidden ? 'hidden' : 'shown');
}
