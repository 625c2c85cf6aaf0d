import { randomInt } from '../../shared/basics/chance';
import type { Draft } from '../../shared/state/contentSignals';
import { dispatch, getState } from '../../shared/state/store';
import { writeTexts } from '../../platform/storage';
import type { Form } from './form';

const kept = () => getState().contentsReducer.dataDrawContents;

export function draftOf({ kind, subject, answers }: Form): Draft {
  const [answer1 = '', answer2 = '', answer3 = '', answer4 = '', answer5 = '', answer6 = ''] =
    answers;
  const texts = { subject, answer1, answer2, answer3, answer4, answer5, answer6 };
  return { tempID: freeId(), typeContent: kind, ...texts };
}

function freeId(): number {
  const drawn = randomInt(100_000);
  return kept().some(({ tempID }) => tempID === drawn) ? freeId() : drawn;
}

/** Keeps it on the device; false when there is no room for it. */
export async function saveDraft(draft: Draft): Promise<boolean> {
  dispatch({ type: 'ADD_DRAW_CONTENT', value: draft });
  const saved = await store(kept());
  if (!saved) dispatch({ type: 'DELETE_DRAW_CONTENT', value: draft.tempID });
  return saved;
}

export function deleteDraft({ tempID }: Draft): void {
  dispatch({ type: 'DELETE_DRAW_CONTENT', value: tempID });
  void store(kept());
}

/**
 * What is being written joins the drafts on the device while the app is in the background, where
 * the phone may end it: then the next start finds it.
 */
export function secureWriting(written: Draft | null): void {
  void store(written ? [written, ...kept()] : kept());
}

function store(drafts: Draft[]): Promise<boolean> {
  return writeTexts({ dataDrawContents: JSON.stringify(drafts) });
}
