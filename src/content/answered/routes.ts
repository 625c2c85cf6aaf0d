export interface AnsweredRoutes {
  UserShowAnswersDetective: {
    idContent: string;
    /** The content's kind, or that of the list of voters: "pollVotes". */
    typeContent: string;
    /** Which tab stands first: who looked, unless it says otherwise. */
    goTo?: 'votes';
  };
}

export const answeredScreens = {
  UserShowAnswersDetective: () => import('./UserShowAnswersDetective'),
};
