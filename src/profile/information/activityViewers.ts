import type { Read } from '../../shared/net/shapes';
import { id, list, nameText, record, text } from '../../shared/net/shapes';

const Viewer = record({ id: id, pseudo: text, nom: nameText, profile_img: text });
export type Viewer = Read<typeof Viewer>;

/** Who would like to see a member's activity, and who may. */
export const ViewersReply = record({ usersAsked: list(Viewer), usersAutorized: list(Viewer) });
export type Viewers = Read<typeof ViewersReply>;

export type Answer = 'acceptActivity' | 'refuseActivity' | 'deleteActivity';

/** Several can be answered at once: each answer moves its own member alone. */
export function afterAnswer(
  { usersAsked, usersAutorized }: Viewers,
  viewer: Viewer,
  answer: Answer,
): Viewers {
  const without = (viewers: Viewer[]) => viewers.filter(({ id }) => id !== viewer.id);
  const others = without(usersAutorized);
  return {
    usersAsked: without(usersAsked),
    usersAutorized: answer === 'acceptActivity' ? [viewer, ...others] : others,
  };
}

/** Whether an answer has come to what it was for. */
export function isSettled(
  { usersAsked, usersAutorized }: Viewers,
  viewer: Viewer,
  answer: Answer,
): boolean {
  const holds = (viewers: Viewer[]) => viewers.some(({ id }) => id === viewer.id);
  return !holds(usersAsked) && holds(usersAutorized) === (answer === 'acceptActivity');
}
