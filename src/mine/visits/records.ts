import type { Read } from '../../shared/net/shapes';
import {
  changed,
  flagUnlessNo,
  id,
  list,
  nameText,
  number,
  record,
  text,
} from '../../shared/net/shapes';
import { isFollowing, tellingFollow } from '../../shared/state/follows';

/** Whoever stands in one of the lists: they name the same things in several ways. */
const Listed = changed(
  record({
    id,
    id_user: text,
    id_user_visit: text,
    profile_img: text,
    profileImg: text,
    nom: nameText,
    pseudo: text,
    date: text,
    visitedTime: text,
    /** Lists that don't tell have nothing new. */
    seen: flagUnlessNo,
    count: number,
    nbr_doublon: number,
    isFollowing,
  }),
  (row) => ({
    id: row.id,
    idUser: row.id_user_visit || row.id_user || row.id,
    picture: row.profile_img || row.profileImg,
    name: row.nom || row.pseudo,
    pseudo: row.pseudo,
    /** When it happened, as it is shown. */
    date: row.date || row.visitedTime,
    isNew: !row.seen,
    /** How often. */
    count: row.count || row.nbr_doublon,
    isFollowing: row.isFollowing,
  }),
);
export const Person = tellingFollow(Listed, ({ idUser, isFollowing }) => [idUser, isFollowing]);
export type Person = Read<typeof Person>;

/** The counters of the dashboard, by the statistic that each one belongs to. */
export const Dashboard = changed(
  record({
    userContents: list(Person),
    unfollow: number,
    blocked: number,
    favorites: number,
    screenshots: number,
    noFollow1: number,
    noFollow2: number,
    nbVov: number,
    nbVovSended: number,
    gigsWon: number,
    gigsLost: number,
  }),
  ({ userContents, noFollow1, noFollow2, nbVov, nbVovSended, ...rest }) => ({
    visitors: userContents,
    ...rest,
    notFollow: noFollow1,
    notFollower: noFollow2,
    vov: nbVov,
    vovSended: nbVovSended,
  }),
);
export type Dashboard = Read<typeof Dashboard>;
