/** The screens of this folder, and what they are opened with. */
export interface HomeRoutes {
  Home: undefined;
}

export const homeScreens = { Home: () => import('./Home') };
