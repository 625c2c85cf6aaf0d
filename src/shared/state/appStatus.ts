/** Where the member stands, by the numbers that the store keeps (`appStatus`). Each has a screen. */
export const appStatus = {
  maintenance: -1,
  startingUp: 0,
  signedIn: 1,
  outdated: 2,
  visitor: 3,
  newMember: 4,
  toVerify: 5,
  newTerms: 6,
  noBirthdate: 7,
  noUsername: 8,
  oldPassword: 9,
} as const;

export type AppStatus = (typeof appStatus)[keyof typeof appStatus];
