export interface QuestionsRoutes {
  QuestionsReceived:
    | {
        /** Opens with the sharing of the member's own link. */
        openModalShare?: boolean;
        askSomeQuestions?: boolean;
      }
    | undefined;
}

export const questionsScreens = {
  QuestionsReceived: () => import('./QuestionsReceived'),
};
