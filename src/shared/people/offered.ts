import type { DataUser } from '../state/records';

/** A member who is shown to be followed, though the service needn't say how things stand. */
export const offered = (user: DataUser): DataUser => ({
  ...user,
  isFollowing: user.isFollowing ?? 0,
});
