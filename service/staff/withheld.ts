import type { Call, Refusal } from '../feature';
import { refuse } from '../feature';
import { isAnyAsked } from '../routes';
import { fileOf } from './files';

/** What staff can withhold from a member, and what the app asks for then. */
const actions = new Map(
  Object.entries<readonly string[]>({
    profile_review: [
      '/app/users/profileReviewActions.php?action=note',
      '/app/users/profileReviewActions.php?action=noteModify',
    ],
    join_grp: ['/app/contents/groups/groupActions.php?action=join'],
    join_live: ['/app/contents/lives/tovreLiveShow.php?showRoom'],
    post_story: ['/app/contents/stories/storiesActions.php?type=addStory'],
    play_veroz: ['/app/games/verozActions.php?action=setParticipate'],
    vuzidirizo: ['/app/events/vuzidirizoActions.php?action=sendVuzidirizo'],
    ask_question: ['/app/contents/questions/questionsReceivedActions.php?action=ask'],
  }),
);

/** Says no to what this member alone may not do. */
export function refusalFor(path: string, { fields, member, world }: Call): Refusal | undefined {
  const { withheld } = fileOf(world, member);
  return withheld.some((key) => isAnyAsked(actions.get(key) ?? [], path, fields))
    ? refuse(
        403,
        'L’équipe de Rozider t’a retiré cette possibilité',
        'The Rozider team has taken this away from you',
      )
    : undefined;
}
