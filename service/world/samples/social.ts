import { emojiFile } from '../../drawings';
import { marksOf, paragraphs } from '../texts';
import { newMessage } from '../create';
import type { Content, Member, Message, MessageKind } from '../types';
import { MINUTE } from '../../time';
import type { Cast } from './contents';
import { addGames } from './games';
import { addFormerNotices } from './notices';

/** Who follows whom, what they write to each other, their groups, games, stories and notifications. */
export function addSocialLife(cast: Cast): void {
  addFollows(cast);
  addConversations(cast);
  addGroups(cast);
  addGames(cast);
  addStories(cast);
  for (const key of ['camille', 'hugo', 'nora']) addNotices(cast, cast.byKey.get(key)!);
  addFormerNotices(cast, cast.byKey.get('camille')!);
}

function addFollows({ everybody, luck, byKey }: Cast): void {
  const follow = (one: string, others: string) => {
    for (const key of others.split(' ')) byKey.get(one)!.follows.add(byKey.get(key)!.id);
  };
  for (const member of everybody) {
    for (const other of luck.some(everybody, luck.between(6, 18))) {
      if (other !== member && !['camille', 'hugo', 'nora'].includes(member.pseudo)) {
        member.follows.add(other.id);
      }
    }
    member.hashtags = new Set(
      luck.some(['musique', 'cinéma', 'cuisine', 'voyage', 'animaux', 'sport', 'gaming'], 3),
    );
  }
  follow('camille', 'hugo lea awa noah ilyes rose kenza nora sami gerard');
  follow('hugo', 'camille malik nathan tom lea awa zoe fatou');
  follow('nora', 'camille gerard felix maelle rose awa chloe');
  byKey.get('camille')!.followRequests.clear();
}

/** What the other wrote last has not been read yet, today. */
function addConversations({ world, byKey }: Cast): void {
  paragraphs('conversations.txt').forEach(([pair = '', ...lines], place) => {
    const [one, other] = pair.split(' ').map((key) => byKey.get(key)!.id) as [number, number];
    const last = Date.now() - (4 + place * place * 37) * MINUTE;
    const written: Message[] = [];
    lines.forEach((line, index) => {
      const [, key = '', answered, type = 'text', said = '', reaction = null] =
        /^(\w+) (?:>(\d+) )?(?:\/(\w+) ?)?(.*?)(?: <(\S+))?$/.exec(line)!;
      const from = byKey.get(key)!.id;
      const isLast = index === lines.length - 1;
      const [text = '', param = null] = type === 'text' ? [said] : said.split(' | ');
      const message = newMessage(world, {
        from,
        to: from === one ? other : one,
        type: type as MessageKind,
        text: type === 'profile' ? `profile=${byKey.get(text)!.id}` : text,
        param,
        reaction,
        answered: written[Number(answered) - 1] ?? null,
        date: last - (lines.length - 1 - index) * 3 * MINUTE,
        isRead: !(isLast && place < 5) && place !== 7,
      });
      written.push(message);
      world.messages.push(message);
    });
  });
}

function addGroups({ world, byKey }: Cast): void {
  const idOf = (key: string) => byKey.get(key)!.id;
  paragraphs('groups.txt').forEach(([head = '', title = '', description = '', ...lines]) => {
    const [key = '', icon = '', score, ...words] = head.split(' ');
    const listed = (name: string) =>
      lines.find((line) => line.startsWith(`${name} `))?.slice(name.length + 1) ?? '';
    const ids = (name: string) => listed(name).split(' ').filter(Boolean).map(idOf);
    const chat = lines.filter((line) => line.startsWith('> '));
    const owner = idOf(key);
    const id = world.nextId('group');
    world.groups.set(id, {
      id,
      title,
      description,
      icon: icon.endsWith('.svg') ? icon : emojiFile(icon),
      isClosed: 'closed' in marksOf(words),
      score: Number(score),
      owner,
      members: new Map([
        [owner, 2],
        ...ids('members').map((member, index) => [member, index ? 0 : 1] as [number, number]),
      ]),
      requests: new Set(ids('asks')),
      messages: chat.map((line, index) => {
        const [, author = '', type = 'text', text = ''] = /^> (\w+) (?:\/(\w+) )?(.*)/.exec(line)!;
        const date = Date.now() - (chat.length - index) * 17 * MINUTE;
        return { id: world.nextId('group message'), author: idOf(author), type, text, date };
      }),
      read: new Map(),
      muted: new Set(),
      answers: listed('says').split(' | '),
    });
  });
}

function addStories({ world, byKey, luck, everybody }: Cast): void {
  for (const line of paragraphs('stories.txt').flat()) {
    const [, key = '', age, library, photo, words = ''] =
      /^(\w+) (\d+) (library:)?(\S+) ?(.*)/.exec(line)!;
    const [said = '', song] = words.split('♪ ').map((part) => part.trim());
    const [question, yes, no] = said.startsWith('? ') ? said.slice(2).split(' / ') : [];
    world.stories.push({
      id: world.nextId('story'),
      author: byKey.get(key)!.id,
      date: Date.now() - Number(age) * MINUTE,
      photo: photo!.startsWith('film:') ? photo! : `${photo}.svg`,
      fromLibrary: !!library,
      muted: false,
      music: song ? songOf(song) : null,
      gifs: [],
      texts: said && !question ? [writing(said)] : [],
      poll: question
        ? {
            style: { x: 0, y: 90, scale: 1 },
            question,
            answers: [yes!, no!],
            votes: new Map(luck.some(everybody, 9).map((who) => [who.id, luck.between(1, 2)])),
          }
        : null,
      viewers: new Set(luck.some(everybody, 15).map((member) => member.id)),
    });
  }
  world.stories.sort((one, other) => one.date - other.date);
  const seen = world.stories.filter((story) => story.author === byKey.get('awa')!.id);
  for (const story of seen) byKey.get('camille')!.seenStories.add(story.id);
}

function songOf(line: string) {
  const [title, artist, file] = line.split('/');
  return { id: 1, title, artist, album: '', preview_url: `/app/medias/users/songs/${file}` };
}

/** A text layer of a story, low on the picture. */
const writing = (text: string) => ({
  id: 0,
  hidden: false,
  style: { x: 0, y: 150, scale: 1 },
  text,
  color: 'rgb(255,255,255)',
  backgroundColorText: true,
  shadowColor: false,
  textAlignItem: 'center',
});

/** What happened around a member's contents lately. The latest seven wait to be read. */
function addNotices({ world, luck }: Cast, member: Member): void {
  const own = world.contents.filter(({ author }) => author === member.id);
  const told: {
    from: number;
    type: string;
    about: Content | number;
    target?: number;
    extra?: string;
  }[] = [];
  const word = { poll: 'poll', poll_photos: 'poll_photos', opinion: 'opinion' } as const;
  for (const content of own) {
    if (content.kind === 'question_received' || content.kind === 'comment_repost') continue;
    const kind = word[content.kind];
    for (const from of luck.some([...content.votes.keys()], 2)) {
      told.push({
        from,
        type: kind === 'opinion' ? 'user_react_likeornot' : `${kind}_answer`,
        about: content,
      });
    }
    const last = content.comments.findLast((comment) => comment.author !== member.id);
    if (last) {
      const type = kind === 'opinion' ? 'opinion_comment' : `comment_${kind}`;
      told.push({ from: last.author, type, about: content, target: last.id, extra: last.text });
    }
  }
  for (const follower of luck.some(world.followersOf(member), 4)) {
    told.push({ from: follower.id, type: 'user_follow', about: follower.id });
  }
  for (const visitor of luck.some([...world.members.keys()].slice(0, -1), 2)) {
    told.push({ from: visitor, type: 'user_visit_profile', about: visitor });
  }
  const lines = luck.some(told, told.length).filter(({ from }) => from !== member.id);
  world.notices.push(
    ...lines.map((line, index) => ({
      id: world.nextId('notice'),
      to: member.id,
      target: 0,
      subject: '',
      extra: '',
      earlier: [],
      others: luck.chance(0.3) ? luck.between(1, 12) : 0,
      isRead: index >= 7,
      date: Date.now() - (3 + index * index * 11) * MINUTE,
      ...line,
    })),
  );
}
