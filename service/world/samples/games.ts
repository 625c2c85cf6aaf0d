import { emojiFile } from '../../drawings';
import { songNumbers, songTitle } from '../../records/songs';
import { HOUR } from '../../time';
import { Luck } from '../random';
import { paragraphs } from '../texts';
import type { CommunityGame, GameQuestion } from '../types';
import type { World } from '../world';
import type { Cast } from './contents';

/** The quizzes and blind tests that sample members have made, and who has played them. */
export function addGames({ world, byKey, everybody }: Cast): void {
  // Of its own: what is drawn for others stays as it was.
  const luck = new Luck(77);
  const asked = new Map(paragraphs('quizzes.txt').map(([title, ...lines]) => [title, lines]));
  for (const line of paragraphs('games.txt').flat()) {
    const [, kind, key = '', icon = '', title = ''] = /^(\w+) (\w+) (\S+) (.*)/.exec(line)!;
    const id = world.nextId(kind!);
    const [category = 'musique', ...questions] = asked.get(title) ?? [];
    world.games.push({
      id,
      kind: kind as CommunityGame['kind'],
      author: byKey.get(key)!.id,
      title,
      icon: emojiFile(icon),
      category,
      code: `${kind === 'quizz' ? 'Q' : 'B'}${String(id).padStart(2, '0')}ZR`,
      isPrivate: false,
      questions: questions.length
        ? questions.map((words) => sampleQuestion(world, luck, words))
        : luck.some(songNumbers, 5).map((song) => songQuestion(world, luck, song)),
      parties: Array.from({ length: luck.between(0, 5) }, (_, place) => ({
        date: Date.now() - (place + 1) * 9 * HOUR,
        players: luck.some(everybody, luck.between(1, 5)).map((member) => {
          const good = luck.between(0, 4);
          return { id: member.id, good, points: good * luck.between(40, 90) * 0.1 };
        }),
      })),
    });
  }
}

function sampleQuestion(world: World, luck: Luck, words: string): GameQuestion {
  const [question = '', right = '', ...wrong] = words.split(' | ');
  const answers = luck.some([right, ...wrong], 4);
  const good = answers.indexOf(right) + 1;
  return { id: world.nextId('quiz question'), question, picture: null, answers, good, song: 0 };
}

function songQuestion(world: World, luck: Luck, song: number): GameQuestion {
  const others = songNumbers.filter((number) => number !== song);
  const answers = luck.some([song, ...luck.some(others, 3)], 4);
  return {
    id: world.nextId('quiz question'),
    question: '',
    picture: null,
    answers: answers.map(songTitle),
    good: answers.indexOf(song) + 1,
    song,
  };
}
