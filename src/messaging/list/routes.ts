export interface ConversationsRoutes {
  Messages: undefined;
}

export const conversationsScreens = { Messages: () => import('./Messages') };
