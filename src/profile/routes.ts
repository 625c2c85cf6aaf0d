export interface ProfileRoutes {
  Profile: {
    id: string;
    /** Opens their request to be best friends, with the name that they propose. */
    askBFF?: boolean;
    askBFFName?: string;
    /** Opens a question that the member has received. */
    showQuestionReceived?: string;
    /** Opens an entry of the photo contest. */
    showVuzidirizo?: string;
    /** Opens a picture, 1 to 3, with who likes it. */
    userLikeShow?: number;
  };
  ProfileInfos: { idUser: string; pseudoUser: string };
  /** `selectedCat`: 0 who sees the member's activity, 1 who would like to. */
  UserRequestActivity: { selectedCat?: number } | undefined;
}

export const profileScreens = {
  Profile: () => import('./Profile'),
  ProfileInfos: () => import('./information/ProfileInfos'),
  UserRequestActivity: () => import('./information/UserRequestActivity'),
};
