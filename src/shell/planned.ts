import type { ScreenLook } from '../shared/open/feature';

/**
 * What others already lead to and nobody has built yet; it shows "Bientôt disponible", and
 * `npm run unbuilt` lists it. Whoever builds one takes its row into the `feature.ts` that adds it.
 */
export const plannedScreens = {
  // Word and memory games
  // Arcade games
  VovuvorAded: { header: false },
  // Night room, roulette and bets
  // Contests and love game
  // Economy
  // Profile editing and statistics
  // Settings and reports
  // Moderation: members
  // Moderation: lists and checks
  // Moderation: contents, reports and logs
  // Service and staff chat
} satisfies Record<string, ScreenLook>;

export const plannedSheets = [
  // Home feed
  'modalPatchNotes',
  // Word and memory games
  // Team arcade games
  'modalRulesVovuvorAded',
  // Night room, roulette and bets
  // Contests and love game
  // Economy
  // Profile editing, verification and visitor statistics
  // Moderation dashboard and user administration
  // Moderation lists, sanctions and verification
  // Moderation of contents, reports and logs
  // Service operations, revenue and staff chat
] as const;

declare global {
  interface PlannedScreens extends Record<keyof typeof plannedScreens, object | undefined> {}
  interface PlannedSheets extends Record<(typeof plannedSheets)[number], object | undefined> {}
}
