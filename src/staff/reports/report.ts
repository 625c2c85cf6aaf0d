import { settings } from '../../platform/settings';
import { sendRequest } from '../../shared/ask/useRequest';
import { pushScreen } from '../../shared/open/navigation';
import { storyOf } from '../../shared/state/stories';
import { showMedia } from '../shared/Media';
import type { Report } from './records';

interface Way {
  label: string;
  open: () => void;
}

const toGroup = (idGroup: string): Way => ({
  label: 'Voir le groupe',
  open: () => pushScreen('GroupHome', { idGroup }),
});

/** As members saw it, with what was written over it; where it is gone, what is left of it. */
export function showStory({ id_object: story, photo }: Report): void {
  const showPhoto = () => {
    if (photo) showMedia('contents/stories/medias/', photo);
    return true;
  };
  sendRequest({
    ...storyOf(story),
    onDone: ({ dataStories: [seen] }) =>
      seen ? pushScreen('StoriesShow', { story: seen }) : showPhoto(),
    onRefused: showPhoto,
    onFailed: showPhoto,
  });
}

/** To what was reported, where that isn't something written. */
const ways: Partial<Record<string, (report: Report) => Way | null | undefined | ''>> = {
  profile: ({ idUserReported: id }) => ({
    label: 'Voir le profil',
    open: () => pushScreen('UserProfile', { id }),
  }),
  group: ({ id_object: group }) => toGroup(group),
  group_msg: ({ content }) => content && toGroup(content.group),
  story: (report) => report.photo && { label: 'Voir la story', open: () => showStory(report) },
  vuzidirizo: ({ photoVuzidirizo: photo }) =>
    photo && {
      label: 'Voir le tovreshoot',
      open: () => showMedia('events/vuzidirizo_medias/', photo),
    },
  quizz: ({ id_object: quizzID }) => ({
    label: 'Voir le quizz',
    open: () => pushScreen('QuizzCommunityShow', { quizzID }),
  }),
  blindtest: ({ id_object: blindtestID }) => ({
    label: 'Voir le Blind Test',
    open: () => pushScreen('BlindTestCommunityShow', { blindtestID }),
  }),
  msg_zuzozodov: () => ({ label: 'Voir la nightroom', open: () => pushScreen('ZuzozOdov') }),
};
export const wayTo = (report: Report) => ways[report.report_type]?.(report) || null;

/** By their kinds as staff look them up; members' lists have other names for some. */
export const kindOf = ({ report_type: kind }: Report) => kind.replace(/^opinion/, 'likeornot');

/** Filed by the service itself: there is nobody to ask. */
export const isOurs = ({ isAuto, id_user: reporter }: Report) =>
  isAuto || reporter === settings.serviceAccountId;

/** Whether it is about a member rather than something that can be taken away. */
export const isAboutMember = ({ report_type: kind }: Report) => ['profile', 'msg'].includes(kind);
