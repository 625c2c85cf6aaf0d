import { settings } from '../../platform/settings';
import { session } from '../../shared/net/session';
import type { ScreenProps } from '../../shared/open/names';
import { pushScreen } from '../../shared/open/navigation';
import { useHeader } from '../../shared/stack/useHeader';
import { Search } from './Search';
import type { Way } from './Ways';
import { Ways } from './Ways';

/** What each kind's lists are called: "lastPoll", "lastPollComment", "lastPollReply". */
const keys = { poll: 'lastPoll', poll_photos: 'lastPollPhotos', likeornot: 'lastLikeornot' };

/** One kind of content: its newest, and what members say about them. */
export default function ContentsSpecific({ route }: ScreenProps<'ContentsSpecific'>) {
  const { typeContent, title, titleFR } = route.params;
  useHeader({ title });
  const name = titleFR.toLowerCase();
  const to = (key: string, words: string) => () =>
    pushScreen('ContentsMultiple', { title: words, typeContent: key });
  const key = keys[typeContent];
  const isTop = settings.superAdminUsers.includes(session.idUserSession);

  const ways: Way[] = [
    ['clock-outline', `Derniers ${name}`, to(key, `Derniers ${name}`)],
    [
      'comment-outline',
      'Derniers commentaires',
      to(`${key}Comment`, `Derniers commentaires (${name})`),
    ],
    ['reply', 'Dernieres réponses', to(`${key}Reply`, `Dernieres réponses (${name})`)],
  ];
  if (typeContent === 'poll' && isTop) {
    ways.unshift([
      'calendar-star',
      '📅 Envoyer le sondage du jour',
      to('loadTopPolls', 'Sondages du jour'),
    ]);
  }
  return (
    <Search label="Rechercher (ID, contenu, commentaires, réponses...)" kind={typeContent}>
      <Ways to={ways} />
    </Search>
  );
}
