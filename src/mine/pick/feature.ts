import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    /** Looks for one thing, hands it back and closes. */
    ProfileEditModal:
      | { type: 'city'; onPick: (city: string) => void }
      /** Positions in the outline catalogue; 0: none. */
      | { type: 'outlineColors'; outline: number; onPick: (outline: number) => void }
      /** null: the theme's own. */
      | { type: 'nameColor'; color: string | null; onPick: (color: string | null) => void };
  }
}

export default feature({
  screens: {
    ProfileEditModal: screen(() => import('./ProfileEditModal'), { flat: true, title: '' }),
  },
});
