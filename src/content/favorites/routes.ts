export interface FavoritesRoutes {
  Favorites: undefined;
}

export const favoritesScreens = {
  Favorites: () => import('./Favorites'),
};
