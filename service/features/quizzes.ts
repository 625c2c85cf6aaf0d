import type { Call, Feature } from '../feature';
import { gameGone, notAllowed, refuse, unlessSuspended } from '../feature';
import { keepFile } from '../medias';
import { areApart } from '../parties/lobby';
import { pictures } from '../parties/quizParty';
import { FEWEST_QUESTIONS, quizCategories } from '../records/questions';
import { songNumbers, songRecord } from '../records/songs';
import { partOf } from '../sounds';
import { ago } from '../records/view';
import type { CommunityGame, GameQuestion } from '../world/types';

type Kind = CommunityGame['kind'];
/** Seconds of a song. */
const EXTRACT = 15;
/** Signs of a question, and of an answer. */
const LONGEST = 150;
const sounds = 'games/blindtest_medias/sounds';
const categories = {
  quizz: quizCategories,
  blindtest: ['années 80', 'années 2000', 'films', 'musique', 'rap', 'variété'],
};

/** The two kinds differ in how the app names things. */
const names = {
  quizz: {
    show: '/app/games/quizzShow.php?type=',
    list: 'loadCommunityQuizz',
    one: 'showQuizz',
    id: 'quizzID',
    record: 'dataQuizz',
    search: '/app/games/quizzActions.php?type=',
    found: 'searchQuizz',
    act: '/app/games/quizzCommunityActions.php?action=',
    code: 'getSearchedQuizz',
    typed: 'quizzCode',
    remove: 'deleteQuizz',
    questions: 'getQuizzQuestions',
    create: 'quizzCreate',
    add: 'questionAdd',
    icons: 'games/quizz_community_medias/icons',
  },
  blindtest: {
    show: '/app/games/blindtestCommunityShow.php?type=',
    list: 'loadCommunityBlindtest',
    one: 'showBlindtest',
    id: 'blindtestID',
    record: 'dataBlindtest',
    search: '/app/games/blindtestCommunityActions.php?type=',
    found: 'searchBlindtest',
    act: '/app/games/blindtestCommunityActions.php?type=',
    code: 'getSearchedBlindTest',
    typed: 'blindtestCode',
    remove: 'deleteBlindTest',
    questions: 'getBlindTestQuestions',
    create: 'blindtestCreate',
    add: 'musicAdd',
    icons: 'games/blindtest_medias/icons',
  },
};

/** Quizzes and blind tests that members make. */
export const quizzes: Feature = {
  members: { ...pathsOf('quizz'), ...pathsOf('blindtest') },
};

function pathsOf(kind: Kind): NonNullable<Feature['members']> {
  const { show, list, one, id, record, search, found, act, code, ...name } = names[kind];
  const find = ({ fields, member, world }: Call, field = id) =>
    world.games.find(
      (game) =>
        game.kind === kind &&
        game.id === fields.number(field) &&
        // Whoever blocks a moderator hides nothing from the team.
        (member.staff > 0 || !areApart(world, member.id, game.author)),
    );
  const own = (call: Call, field?: string) => {
    const game = find(call, field);
    return game && (game.author === call.member.id || call.member.staff > 0) ? game : undefined;
  };

  return {
    [show + list](call) {
      const { fields, member, world } = call;
      const all = world.games
        .filter((game) => game.kind === kind && !areApart(world, member.id, game.author))
        .map((game) => ({ game, shown: showGame(game, call) }))
        .filter(({ shown }) => fields.flag('showAlreadyPlayed') || !shown.alreadyDone)
        .sort((first, second) => second.game.id - first.game.id);
      const playable = all.filter(
        ({ game }) =>
          !game.isPrivate && game.questions.length >= FEWEST_QUESTIONS && game.author !== member.id,
      );
      const rows = (some: typeof all) => some.map(({ shown }) => shown);
      return {
        statusCode: 1,
        [`${record}Himself`]: rows(all.filter(({ game }) => game.author === member.id)),
        [`${record}Follows`]: rows(playable.filter(({ game }) => member.follows.has(game.author))),
        [`${record}Popular`]: rows(
          playable.toSorted((first, second) => second.shown.partyNb - first.shown.partyNb),
        ).slice(0, 6),
        [`${record}Recents`]: rows(playable),
      };
    },

    [show + one](call) {
      const game = find(call);
      if (!game) return gameGone();
      return {
        statusCode: 1,
        popupShowWelcome: Number(game.author === call.member.id || !isFirstVisit(call, kind)),
        [record]: showGame(game, call),
        dataRanks: showRanks(game, call),
        dataParties: game.parties.slice(0, 20).map((party) => showParty(party, call)),
      };
    },

    [search + found](call) {
      const wanted = call.fields.text('searchText').trim().toLowerCase();
      const datas = publicGames(call, kind).filter(({ title }) =>
        title.toLowerCase().includes(wanted),
      );
      return { statusCode: 1, datas: datas.map((game) => showGame(game, call)) };
    },

    [`${search}searchText`](call) {
      const searchInitial = call.fields.text('searchText');
      const wanted = searchInitial.trim().toLowerCase();
      const titles = publicGames(call, kind).map(({ title }) => title);
      const datas = titles.filter((title) => title.toLowerCase().includes(wanted)).slice(0, 8);
      return { statusCode: 1, searchInitial, datas };
    },

    [`${search}getAllCategory`]: () => ({ statusCode: 1, dataCategory: categories[kind] }),

    [act + code](call) {
      const typed = call.fields.text(name.typed).trim().toUpperCase();
      const game = call.world.games.find((each) => each.kind === kind && each.code === typed);
      const isThere = game && !areApart(call.world, call.member.id, game.author);
      return { statusCode: 1, [id]: isThere ? game.id : 0 };
    },

    [act + name.remove](call) {
      if (!find(call, 'questionID')) return gameGone();
      const game = own(call, 'questionID');
      if (!game) return notAllowed();
      call.world.games = call.world.games.filter((each) => each !== game);
      return undefined;
    },

    [act + name.questions](call) {
      const game = own(call);
      if (!game) return notAllowed();
      return {
        statusCode: 1,
        dataQuestions: game.questions.map((each) => showQuestion(each, call)),
      };
    },

    [act + name.create]: unlessSuspended((call) => {
      const { fields, files, member, world } = call;
      const title = fields.text('title').trim();
      const icon = keepFile(world, files.icon, name.icons);
      if (title.length < 3 || title.length > 50) {
        return refuse(
          2,
          'Le titre doit avoir entre 3 et 50 signes',
          'The title needs 3 to 50 signs',
        );
      }
      if (!icon) return refuse(4, 'Cette image ne peut pas être lue', 'This picture can’t be read');
      const game: CommunityGame = {
        id: world.nextId(kind),
        kind,
        author: member.id,
        title,
        icon,
        category: fields.text('category').trim(),
        code: newCode(world.games),
        isPrivate: fields.flag('visibilityStatus'),
        questions: [],
        parties: [],
      };
      world.games.push(game);
      return { statusCode: 1, [id]: game.id, shareCode: game.code };
    }),

    [act + name.add]: unlessSuspended((call) => {
      const { fields, files, world } = call;
      const game = own(call);
      if (!game) return notAllowed();
      const answers = [1, 2, 3, 4].map((place) => fields.text(`answer${place}`).trim());
      const good = fields.number('goodAnswer');
      const question = fields.text('question').trim();
      const isOwnSong = kind === 'blindtest' && !fields.flag('fromSpotify');
      const sound = isOwnSong ? keepExtract(call) : undefined;
      const song = kind === 'quizz' || sound ? 0 : Number(fields.record('musicChoosen').id);
      const isWhole = kind === 'quizz' ? question : (sound ?? songNumbers.includes(song));
      if ([question, ...answers].some(({ length }) => length > LONGEST)) {
        return refuse(2, '150 signes au plus', '150 signs at most');
      }
      if (!isWhole || answers.some((answer) => !answer) || !answers[good - 1]) {
        return refuse(2, 'Il manque quelque chose à cette question', 'Something is missing');
      }
      const picture = keepFile(world, files.iconQuestion, pictures);
      const id = world.nextId('quiz question');
      const added = { id, question, picture, answers, good, song, sound };
      game.questions.push(added);
      return { statusCode: 1, dataQuestion: showQuestion(added, call) };
    }),

    [`${act}deleteQuestion`](call) {
      const { fields, member, world } = call;
      const wanted = fields.number('questionID');
      const game = world.games.find(({ questions }) =>
        questions.some((each) => each.id === wanted),
      );
      if (game?.author !== member.id) return notAllowed();
      game.questions = game.questions.filter((each) => each.id !== wanted);
      return undefined;
    },
  };
}

/** Which of the two kinds each member has opened. */
const visited = new WeakMap<Call['member'], Set<Kind>>();
function isFirstVisit({ member }: Call, kind: Kind): boolean {
  const known = visited.get(member) ?? new Set();
  visited.set(member, known);
  return !known.has(kind) && !!known.add(kind);
}

const publicGames = ({ member, world }: Call, kind: Kind) =>
  world.games.filter(
    (game) =>
      game.kind === kind &&
      !game.isPrivate &&
      game.questions.length >= FEWEST_QUESTIONS &&
      !areApart(world, member.id, game.author),
  );

function showGame(game: CommunityGame, { member, world }: Call) {
  const author = world.person(game.author);
  return {
    id: game.id,
    id_user: author.id,
    pseudo: author.pseudo,
    profile_img: author.picture,
    title: game.title,
    icon: game.icon,
    category: game.category,
    code: game.code,
    private: Number(game.isPrivate),
    questions_nb: game.questions.length,
    partyNb: game.parties.length,
    alreadyDone: Number(
      game.parties.some(({ players }) => players.some(({ id }) => id === member.id)),
    ),
  };
}

/** The best that each has reached: right answers count in a quiz, points in a blind test. */
function showRanks({ kind, parties }: CommunityGame, { world }: Call) {
  const worth = ({ good, points }: { good: number; points: number }) =>
    kind === 'quizz' ? good * 1000 + points : points;
  const ranked = parties
    .flatMap(({ players }) => players)
    .sort((one, other) => worth(other) - worth(one));
  const best = new Map(ranked.toReversed().map((player) => [player.id, player]));
  return [...new Set(ranked.map(({ id }) => id))].slice(0, 50).map((id, place) => {
    const { pseudo, picture } = world.person(id);
    const { good, points } = best.get(id)!;
    const score = { good_answers: good, points: Number(points.toFixed(2)) };
    return { place: place + 1, id_user: id, pseudo, profile_img: picture, ...score };
  });
}

function showParty({ date, players }: CommunityGame['parties'][number], call: Call) {
  const entries = [0, 1, 2, 3, 4, 5].flatMap((place): [string, unknown][] => {
    const player = players[place];
    const member = player && call.world.members.get(player.id);
    const number = place + 1;
    return [
      [`id_user${number}`, member?.id ?? null],
      [`pseudoUser${number}`, member?.pseudo ?? null],
      [`profileImg${number}`, member?.picture ?? null],
      [`good_answer_user${number}`, player?.good ?? null],
      [`points_user${number}`, player ? Number(player.points.toFixed(2)) : null],
    ];
  });
  const age = ago(date, call);
  return {
    date: call.member.lang === 'FR' ? `Il y a ${age}` : `${age} ago`,
    ...Object.fromEntries(entries),
  };
}

/** What is played of a song that members send; undefined when it is none. */
function keepExtract({ world, files, fields }: Call): string | undefined {
  if (!files.sound) return undefined;
  const data = partOf(files.sound.data, fields.number('seconds'), EXTRACT);
  const name = keepFile(world, { ...files.sound, data }, sounds);
  return name?.startsWith('audio') ? name : undefined;
}

function showQuestion(asked: GameQuestion, call: Call) {
  const { id, question, picture, answers, good, song, sound } = asked;
  const { title, album, preview_url } = songRecord(song, call) ?? {};
  const medias = `${call.here}/app/medias`;
  return {
    id,
    question,
    iconQuestion: sound ? null : picture,
    ...Object.fromEntries(answers.map((answer, place) => [`answer${place + 1}`, answer])),
    goodAnswer: good,
    title: sound ? answers[good - 1] : title,
    icon: sound ? picture && `${medias}/${pictures}/${picture}` : album,
    music: sound ? `${medias}/${sounds}/${sound}` : preview_url,
  };
}

/** Without signs that look alike. */
const signs = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';
function newCode(games: readonly CommunityGame[]): string {
  const sign = () => signs[Math.floor(Math.random() * signs.length)]!;
  const code = Array.from({ length: 5 }, sign).join('');
  return games.some((game) => game.code === code) ? newCode(games) : code;
}
