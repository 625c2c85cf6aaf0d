/*
 * Holds the member's unfinished contents and a set of one-value signals between screens. The first
 * map ties an action to the field it concerns; the handlers after it cover the changes that depend
 * on the drafts already held.
 */
import type { Id } from './ids';
import { sameId } from './ids';
import { defineSlice } from './slice';

interface ContentSignals {
  /** Unfinished contents, newest first. */
  dataDrawContents: Draft[];

  /** Ids for one screen to act upon, which then puts null back. */
  newContentRepostedID: string | null;
  newRepostedItem: string | null;
  contentDeleted: string | null;
  contentReloadID: string | null;
  commentLikeModalOpen: string | null;
  answerLikeModalOpen: string | null;
}

export interface Draft {
  tempID: number;
  typeContent: 'poll' | 'poll_photos' | 'opinion' | 'question';
  subject: string;
  answer1: string;
  answer2: string;
  answer3: string;
  answer4: string;
  answer5: string;
  answer6: string;
}

const initial = (): ContentSignals => ({
  dataDrawContents: [],
  newContentRepostedID: null,
  newRepostedItem: null,
  contentDeleted: null,
  contentReloadID: null,
  commentLikeModalOpen: null,
  answerLikeModalOpen: null,
});

export const contentsReducer = defineSlice(
  initial,
  {
    SET_DRAW_CONTENTS: 'dataDrawContents',
    SET_NEW_CONTENT_REPOSTED: 'newContentRepostedID',
    SET_NEW_ITEM_REPOSTED: 'newRepostedItem',
    CONTENT_DELETE_PROFILE: 'contentDeleted',
    SET_RELOAD_CONTENT: 'contentReloadID',
    SET_COMMENT_LIKE_POPUP: 'commentLikeModalOpen',
    SET_ANSWERS_LIKE_POPUP: 'answerLikeModalOpen',
  },
  {
    // Puts the draft in front, which keeps the newest first. It doesn't look for an equal
    // `tempID`, so adding one again leaves two rows.
    ADD_DRAW_CONTENT: (state, { value }: { value: Draft }): ContentSignals => ({
      ...state,
      dataDrawContents: [value, ...state.dataDrawContents],
    }),
    // Compares as text, so the number 12 and the string "12" remove the same draft. An unknown id
    // removes nothing.
    DELETE_DRAW_CONTENT: (state, { value }: { value: Id }): ContentSignals => ({
      ...state,
      dataDrawContents: state.dataDrawContents.filter((draft) => !sameId(draft.tempID, value)),
    }),
  },
);
