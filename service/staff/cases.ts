/*
 * Fills the staff's queues with sample cases and settles who decides on a case. `crowd` adds two
 * hundred accounts to the world, and `openCases` gives stretches of that list bans with appeals,
 * identity checks, shadow bans and letters to the service. The stretches go by position, so code
 * that slices the crowd elsewhere depends on the same order. Before a decision is carried out,
 * `decideAbout` or `decideOnce` is asked: undefined means go ahead, a refusal means that somebody
 * else was first or that rank forbids it.
 */
import type { Call } from '../feature';
import { refuse } from '../feature';
import { DAY, HOUR, MINUTE } from '../time';
import { newMember, newMessage, openGates } from '../world/create';
import { perWorld } from '../world/perWorld';
import { Luck } from '../world/random';
import type { Member } from '../world/types';
import type { World } from '../world/world';
import { SERVICE_ID } from '../world/world';
import { fileOf } from './files';
import { rankRefusal } from './rank';
import { appeals } from './warnings';

/**
 * Twenty names with ten endings each fill the ids from 48001 to 48200 without a gap.
 */
const FIRST_ID = 48_001;
const names =
  'Tom Manon Axelle Louise Sami Paulo Nina Ethan Rose Yanis Elsa Noé Zoé Adel Lou Rayan Iris Theo Maya Liam'.split(
    ' ',
  );
const endings = 'jrd lcq mrc rouge du92 off bis vrai paris tls'.split(' ');
const banReasons = [
  'Spam / Harcèlement',
  'Insultes',
  'Comportement inapproprié',
  'Arnaques / Fake',
  'Contenus inappropriés',
  'Trop jeune (moins de 15 ans)',
];
const pleas = [
  'Je me suis énervé après une partie perdue, je me suis excusé et ça n’arrivera plus.',
  'J’ai 16 ans, je me suis trompée d’année à l’inscription. Je peux envoyer ma carte.',
  'C’était mon frère sur mon téléphone',
  'Rendez mon compte svp',
  'Je ne comprends pas pourquoi, je n’ai fait que répondre.',
];
const letters = [
  'Bonjour, je n’arrive plus à changer ma photo de profil',
  'Quand revient le quiz du dimanche ?',
  'J’ai été débité deux fois pour le Premium, vous pouvez regarder ?',
  'Merci pour l’appli, on s’amuse trop !',
];
const suspicions = [
  'Message bloqué 14 fois en une heure',
  'Compte bloqué par 23 membres',
  'Lien suspect en message privé',
  'Contenus répétés dans l’accueil',
  null,
];
const faces = 'alice antoine awa axel chloe diane emma enzo eva felix ilyes jade'.split(' ');
/**
 * France stands three times so that it is drawn more often.
 */
const countries = ['France', 'France', 'France', 'Belgium', 'Togo', 'Niger', 'Japan'];

/**
 * Two hundred accounts with whom only the staff have to do. They join the sample world when staff
 * first look. Whoever needs cases of another kind takes some of them: `crowd(world).slice(120, 160)`.
 */
export const crowd = perWorld((world): Member[] => {
  const luck = new Luck(17);
  const members = names.flatMap((name, row) =>
    endings.map((ending, column) => {
      const id = FIRST_ID + row * endings.length + column;
      // NFD parts an accent from its letter and `\W` then removes it: 'Zoé' with 'jrd' becomes
      // 'zoe.jrd'.
      const pseudo = `${name.normalize('NFD').replace(/\W/g, '').toLowerCase()}.${ending}`;
      // Months have one digit after a 0 and days one after a 1, so the birth date is well formed
      // and exists in whichever month is drawn.
      const member: Member = {
        ...newMember(id, pseudo, ''),
        name,
        email: `${pseudo}@example.com`,
        birthDate: `${luck.between(1995, 2010)}-0${luck.between(1, 9)}-1${luck.between(0, 9)}`,
        city: luck.pick(['Nanterre', 'Lille', 'Toulouse', 'Dakar']),
        country: luck.pick(countries),
        picture: `${luck.pick(faces)}.svg`,
        joined: Date.now() - luck.between(1, 400) * DAY,
        gigs: luck.between(0, 3000),
      };
      // The world and the crowd hold the same objects: what `openCases` sets on a member shows in
      // the world at once.
      world.members.set(id, member);
      return member;
    }),
  );
  return luck.some(members, members.length);
});

/** What waits in the queues of members; made when staff first look. */
export const openCases = perWorld((world): true => {
  const luck = new Luck(23);
  const all = crowd(world);
  const staff = ['nora', 'kenza.dev'];
  all.slice(0, 40).forEach((member, index) => {
    const reason = luck.pick(banReasons);
    member.gates = { ...openGates(), suspension: { until: null, reason } };
    // The ban has to be older than its appeal: for the first member two days against none, for the
    // fortieth 41 days against 39 hours.
    fileOf(world, member).ban = { by: luck.pick(staff), date: Date.now() - (index + 2) * DAY };
    appeals(world).push({
      id: world.nextId('appeal'),
      member: member.id,
      reason: luck.pick(pleas),
      date: Date.now() - index * HOUR,
      status: 0,
      answer: null,
    });
  });
  all.slice(40, 80).forEach((member) => {
    const type = luck.chance(0.6) ? 'card' : 'selfie';
    const photo = type === 'card' ? '1faaa.svg' : '1f933.svg';
    member.gates.verification = { status: 3, type, message: null, photo };
    const note = luck.chance(0.3) ? 'Âge douteux' : null;
    fileOf(world, member).check = { by: luck.pick(staff), note };
  });
  all.slice(80, 120).forEach((member, index) => {
    // The oldest starts 39 × 17 = 663 minutes back, about eleven hours. As the shortest lasts a
    // day, an end that is set still lies ahead when staff first look.
    const start = Date.now() - index * 17 * MINUTE;
    fileOf(world, member).shadowBan = {
      id: world.nextId('shadow ban'),
      by: luck.chance(0.6) ? null : luck.pick(staff),
      start,
      until: luck.chance(0.2) ? null : start + luck.between(1, 7) * DAY,
      reason: luck.pick(suspicions),
    };
  });
  all.slice(130, 138).forEach((member, index) => {
    const text = letters[index % letters.length]!;
    // From 207 minutes ago down to 46, so the letters are pushed oldest first. The first four are
    // already read, the other four count in `unreadByService`.
    const date = Date.now() - (9 - index) * 23 * MINUTE;
    const message = { from: member.id, to: SERVICE_ID, type: 'text', text, date } as const;
    world.messages.push(newMessage(world, { ...message, isRead: index < 4 }));
  });
  return true;
});

const decisions = perWorld(() => new Map<string, string>());

/**
 * The first decision on a case stands: `isOpen` tells whether it still waits. Whoever comes second
 * hears who was first, by a code that the app knows: the case leaves their list too.
 */
export function decideOnce(
  { world, member }: { world: World; member: Member },
  queue: string,
  about: number,
  isOpen: boolean,
) {
  // The queue is part of the key because one member can have a case in several of them under the
  // same number.
  const key = `${queue} ${about}`;
  if (isOpen) {
    // Noted before the caller acts, so call this only when the decision will really be carried
    // out. A case that opens again takes the name of its new decider.
    decisions(world).set(key, member.pseudo);
    return undefined;
  }
  // A case can be closed without a decision noted here; the refusal then names nobody.
  const first = decisions(world).get(key);
  return refuse(409, first ? `Déjà traité par ${first}` : 'Ce cas n’attend plus de décision');
}

/** The same for a case of the member whom `idUser` names. */
export function decideAbout(call: Call, queue: string, isOpen: boolean) {
  const id = call.fields.number('idUser');
  const about = call.world.members.get(id);
  // Rank is checked first, so that somebody who is refused for it is never noted as the one who
  // decided. An id that belongs to no member skips that check.
  return (about && rankRefusal(call.member, about)) ?? decideOnce(call, queue, id, isOpen);
}

/** Messages to the service that nobody has read. */
export const unreadByService = (world: World) =>
  world.messages.filter(({ to, isRead }) => to === SERVICE_ID && !isRead).length;
