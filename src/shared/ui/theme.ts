import { createContext, use } from 'react';
import type { ThemeName } from '../state/main';

/** Also a ground for white words. */
export const deepGold = 'rgb(148,108,0)';

/** What every screen draws its colours from. The names say where a colour belongs. */
const palettes = {
  white: {
    backgroundColor: 'white',
    backgroundContent: 'white',
    navColor: 'white',
    mainTextColor: 'rgb(119, 16, 128)',
    secondTextColor: 'rgb(50,50,50)',
    backgroundContentMain: 'white',
    borderColor: 'rgb(242, 242, 242)',
    thirdTextColor: 'rgb(181, 184, 191)',
    loader: 'rgb(174, 5, 136)',
    backgroundColorBtn: 'rgb(119, 16, 128)',
    colorTextBtn: 'white',
    backgroundColorModal: 'white',
    backgroundColorContentLoading: 'rgb(220,220,220)',
    patchNotes: 'grey',
    placeholder: 'rgb(215, 215, 218)',
    mainColor: 'rgb(249, 0, 102)',
    quiet: 'rgb(104,98,112)',
    tint: 'rgba(127,0,133,.08)',
    danger: 'rgb(214,28,60)',
    /** Favourites and rankings. Bright gold can't be read on white. */
    gold: deepGold,
    /** Mentions, hashtags and addresses within a text. */
    link: 'rgb(141, 0, 134)',
    /** What members write, and the bar behind one's own answer. */
    contentText: 'rgb(63,63,63)',
    ownAnswer: 'rgba(127, 0, 133,0.4)',
    /** Under a counter that is above 0, and the ink of one that isn't. */
    counterPill: 'transparent',
    counterAtRest: 'rgb(118,118,118)',
    date: 'rgb(110,110,110)',
    /** Of a member who is there. */
    online: 'rgb(24,128,44)',
    sheetTitle: 'rgb(92,21,142)',
    emptyIcon: 'rgb(152,0,122)',
    dawn: 'rgba(249,0,102,.055)',
    veil: 'rgba(26,6,36,.48)',
    /** Icons at rest and active, in the tab bar and in counters. */
    active: 'rgb(127,0,133)',
    cardShadow: '0px 4px 16px rgba(64,0,93,.07)',
    raisedShadow: 'none',
    dialogShadow: '0px 16px 48px rgba(40,0,60,.25)',
  },
  black: {
    backgroundColor: 'rgb(20, 24, 29)',
    backgroundContent: 'rgb(20, 24, 29)',
    navColor: 'rgb(20, 24, 29)',
    mainTextColor: 'white',
    secondTextColor: 'white',
    backgroundContentMain: 'rgb(30, 33, 41)',
    borderColor: 'rgb(30, 33, 41)',
    thirdTextColor: 'lightgrey',
    loader: 'rgb(174, 5, 136)',
    backgroundColorBtn: 'rgb(119, 16, 128)',
    colorTextBtn: 'white',
    backgroundColorModal: 'rgb(20, 24, 29)',
    backgroundColorContentLoading: 'rgb(30, 33, 41)',
    patchNotes: 'lightgrey',
    placeholder: 'rgb(87, 87, 87)',
    mainColor: 'rgb(249, 0, 102)',
    quiet: 'rgb(168,172,184)',
    tint: 'rgba(255,255,255,.06)',
    danger: 'rgb(255,92,112)',
    gold: 'rgb(255,204,0)',
    link: 'rgb(208,170,216)',
    contentText: 'white',
    ownAnswer: 'rgba(127, 0, 133,0.4)',
    counterPill: 'rgb(208,170,216)',
    counterAtRest: 'rgb(135,135,135)',
    date: 'rgb(138,138,138)',
    online: 'rgb(74,204,100)',
    sheetTitle: 'white',
    emptyIcon: 'white',
    dawn: 'rgba(174,5,136,.16)',
    veil: 'rgba(214,204,226,.2)',
    active: 'white',
    cardShadow: 'none',
    raisedShadow: 'inset 0px 0px 0px 1px rgba(255,255,255,.05)',
    dialogShadow: 'inset 0px 0px 0px 1px rgba(255,255,255,.05)',
  },
  colored: {
    backgroundColor: 'rgb(14, 0, 20)',
    backgroundContent: 'rgb(14, 0, 20)',
    navColor: 'rgb(14, 0, 20)',
    mainTextColor: 'white',
    secondTextColor: 'white',
    backgroundContentMain: 'rgba(0,0,0,0.2)',
    borderColor: 'rgb(24, 0, 33)',
    thirdTextColor: 'rgb(91, 61, 109)',
    loader: 'rgb(91, 61, 109)',
    backgroundColorBtn: 'white',
    colorTextBtn: 'rgb(92,21,142)',
    backgroundColorModal: 'rgb(0, 0, 20)',
    backgroundColorContentLoading: 'rgba(0,0,0,0.2)',
    patchNotes: 'lightgrey',
    placeholder: 'rgb(68, 41, 86)',
    mainColor: 'rgb(249, 0, 102)',
    quiet: 'rgb(186,160,204)',
    tint: 'rgba(205,130,255,.1)',
    danger: 'rgb(255,92,112)',
    gold: 'rgb(255,204,0)',
    link: 'rgb(208,170,216)',
    contentText: 'white',
    ownAnswer: 'rgb(141, 0, 134)',
    counterPill: 'rgb(208,170,216)',
    counterAtRest: 'rgb(146,116,164)',
    date: 'rgb(146,116,164)',
    online: 'rgb(74,204,100)',
    sheetTitle: 'white',
    emptyIcon: 'white',
    dawn: 'rgba(141,0,134,.34)',
    veil: 'rgba(4,0,8,.6)',
    active: 'rgb(208,170,216)',
    cardShadow: 'none',
    raisedShadow:
      'inset 0px 0px 0px 1px rgba(205,130,255,.13), inset 0px 0px 28px rgba(170,60,255,.13)',
    dialogShadow: 'inset 0px 0px 0px 1px rgba(205,130,255,.13)',
  },
};

export type Colors = (typeof palettes)['white'];
export type ColorName = keyof Colors;

/** From the top left to the bottom right: the create button, badges, small round actions. */
export const brandGradient = ['rgb(249,0,102)', 'rgb(64,0,93)'] as const;
/** From the left to the right: whatever starts a live or leads into one. */
export const liveGradient = ['rgb(102,0,99)', 'rgb(221,34,46)'] as const;

export function getThemeColor(theme: ThemeName | 'auto' = 'white'): Colors {
  return palettes[theme === 'auto' ? 'white' : theme];
}

/** Most accents can't be read on a dark ground. */
export function isDark(colors: Colors): boolean {
  return colors !== palettes.white;
}

export const ColorsContext = createContext(palettes.white);

export function useColors(): Colors {
  return use(ColorsContext);
}
