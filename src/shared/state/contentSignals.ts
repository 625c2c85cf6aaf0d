import type { Draft } from './drafts';
import type { Deleted, Id } from './ids';
import { sameId } from './ids';
import { defineSlice } from './slice';

interface ContentSignals {
  /** Unfinished contents, newest first. */
  dataDrawContents: Draft[];

  /** The latest one. Lists on screen drop it, a profile counts one content less. */
  contentDeleted: Deleted | null;

  /** Ids for one screen to act upon, which then puts null back. */
  newContentRepostedID: string | null;
  newRepostedItem: string | null;
  contentReloadID: string | null;
  commentLikeModalOpen: string | null;
  answerLikeModalOpen: string | null;
}

const initial = (): ContentSignals => ({
  dataDrawContents: [],
  contentDeleted: null,
  newContentRepostedID: null,
  newRepostedItem: null,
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
    ADD_DRAW_CONTENT: (state, { value }: { value: Draft }): ContentSignals => ({
      ...state,
      dataDrawContents: [value, ...state.dataDrawContents],
    }),
    DELETE_DRAW_CONTENT: (state, { value }: { value: Id }): ContentSignals => ({
      ...state,
      dataDrawContents: state.dataDrawContents.filter((draft) => !sameId(draft.tempID, value)),
    }),
  },
);
