import type { Read } from '../net/shapes';
import { id, list, number, orNull, record, text } from '../net/shapes';
import type { Id } from './ids';
import { sameId } from './ids';
import type { OutlineColor } from './records';
import { defineSlice } from './slice';

interface HomeState {
  /** 0 the most recent contents, 1 and 2 those chosen for the member. */
  homeStatus: number;

  userColorsContent: OwnedColor[];
  profileOutlineColors: OutlineColor[];
  newUser: boolean;
  dataTovreGameSearchUsers: WaitingPlayer[];
}

/** A colour for one's contents, good for `number` more of them. */
export const OwnedColor = record({ id: text, color: number, value: text, number });
export type OwnedColor = Read<typeof OwnedColor>;

/** What the shop has for sale today alone. */
export const DailyShop = record({
  badge: orNull(record({ icon: id })),
  hat: orNull(record({ icon: id })),
  outlineColor: orNull(record({ id: number })),
  contentColors: list(record({ val: id })),
});
export type DailyShop = Read<typeof DailyShop>;

/** A player who waits alone for a party. */
export interface WaitingPlayer {
  idUser: string;
  game: string;
  pseudo: string;
  nom: string;
  profileImg: string;
  partyType: number | null;
  quizzID: string | null;
  dataQuizz: { title: string; icon: string } | null;
}

export type PartySearchNotice =
  ({ type: 'add' } & WaitingPlayer) | { type: 'delete'; idUser: string } | { type: 'reset' };

const initial = (): HomeState => ({
  homeStatus: 0,

  userColorsContent: [],
  profileOutlineColors: [],
  newUser: false,
  dataTovreGameSearchUsers: [],
});

export const homeReducers = defineSlice(
  initial,
  {
    SET_HOME_CAT: 'homeStatus',
    SET_COLOR_USER_CONTENT: 'userColorsContent',
    SET_PROFILE_OUTLINE_COLOR: 'profileOutlineColors',
    SET_NEW_USER: 'newUser',
  },
  {
    ADD_COLOR_USER_CONTENT: (state, { value }: { value: OwnedColor }): HomeState => ({
      ...state,
      userColorsContent: state.userColorsContent.some(({ color }) => color === value.color)
        ? countUses(state.userColorsContent, value.color, 1)
        : [value, ...state.userColorsContent],
    }),
    DELETE_COLOR_USER_CONTENT: (state, { value }: { value: Id }): HomeState => ({
      ...state,
      userColorsContent: countUses(state.userColorsContent, value, -1),
    }),

    SET_TOVREGAME_SEARCH_USER: (state, { value }: { value: PartySearchNotice }): HomeState => ({
      ...state,
      dataTovreGameSearchUsers: heardOf(state.dataTovreGameSearchUsers, value),
    }),
  },
);

function countUses(colors: OwnedColor[], color: Id, by: number): OwnedColor[] {
  return colors
    .map((owned) => (sameId(owned.color, color) ? { ...owned, number: owned.number + by } : owned))
    .filter((owned) => owned.number > 0);
}

function heardOf(players: WaitingPlayer[], notice: PartySearchNotice): WaitingPlayer[] {
  if (notice.type === 'reset') return [];
  if (notice.type === 'delete') return players.filter((player) => player.idUser !== notice.idUser);
  const { type: _, ...player } = notice;
  const waits = players.some(
    ({ idUser, game }) => idUser === player.idUser && game === player.game,
  );
  return waits ? players : [player, ...players];
}
