import { badges, hats } from '../catalogues';
import { newMember } from '../create';
import { keepPassword } from '../passwords';
import type { Luck } from '../random';
import { marksOf, paragraphs } from '../texts';
import type { Grade, Member } from '../types';
import type { World } from '../world';
import { SERVICE_ID } from '../world';
import { YEAR } from '../../time';

/** Every sample member signs in with it. */
export const samplePassword = 'rozider-1';

const kept = keepPassword(samplePassword);

/** The service's own account, which signs what the team writes. */
const FIRST_ID = 101;

/** Fills the world with its members; they are known by their keys in the other samples. */
export function addMembers(world: World, luck: Luck): Map<string, Member> {
  const byKey = new Map<string, Member>();
  paragraphs('members.txt').forEach(([head = '', name = '', bio = ''], index) => {
    const [key = '', pseudo = '', sex, birthDate = '', city = '', ...words] = head.split(' ');
    const marks = marksOf(words);
    const years = Number(marks.years ?? 0);
    byKey.set(key, {
      ...newMember(FIRST_ID + index, pseudo.slice(1), kept),
      name,
      bio,
      email: marks.email ?? `${key}@example.com`,
      phone: marks.phone ?? `06399801${String(index).padStart(2, '0')}`,
      lang: 'en' in marks ? 'EN' : 'FR',
      sex: sex === 'H' ? 'H' : 'F',
      birthDate,
      city,
      picture: `${key}.svg`,
      joined: Date.now() - ('new' in marks ? 0.01 : years + luck.next() * 0.9 + 0.1) * YEAR,
      isPrivate: 'private' in marks,
      isPlayed: 'online' in marks,
      staff: Number(marks.staff ?? 0),
      isVerified: 'verified' in marks,
      grade: (['vip', 'detective', 'premium'] as Grade[]).find((grade) => grade in marks) ?? null,
      title: 'miss' in marks ? 'miss' : 'mister' in marks ? 'mister' : null,
      badge: worn(badges, marks.badge),
      hat: worn(hats, marks.hat),
      outline: marks.outline ? Number(marks.outline) : null,
      gigs: Number(marks.gigs ?? 100),
      didoRizire: luck.between(0, 400),
      moreFollowers: Math.round(20 * 2 ** (luck.next() * 6)),
    });
  });

  for (const [key, member] of byKey) {
    world.members.set(member.id, member);
    world.cast.set(key, member).set(member.pseudo, member);
    own(member, luck);
  }
  byKey.get('awa')!.moreFollowers = 12_380;
  world.members.set(SERVICE_ID, {
    ...newMember(SERVICE_ID, 'rozider', keepPassword(crypto.randomUUID())),
    name: 'Rozider',
    joined: Date.now() - 6 * YEAR,
    picture: 'rozider.svg',
    bio: 'Le compte de l’équipe.',
    isVerified: true,
    moreFollowers: 48_200,
  });
  return byKey;
}

/** What somebody has gathered since they joined. */
function own(member: Member, luck: Luck): void {
  member.badges = ids(luck, badges.length, 4, member.badge);
  member.hats = ids(luck, hats.length, 3, member.hat);
  member.outlines = ids(luck, 19, 3, member.outline);
  member.emojiPacks = luck.some([1, 2, 3, 5, 9, 15, 17], 3);
  member.sounds = luck.some([1, 2, 3, 4, 5], 2);
  for (const color of luck.some([9, 3, 12, 22, 26], 3))
    member.colors.set(color, luck.between(1, 4));
  member.chests = { common: 2, rare: 1, legendary: 0, simple: 1 };
  for (let popup = 1; popup <= 60; popup++) member.popups.add(popup);
  member.hasReviewedApp = true;
}

function ids(luck: Luck, length: number, count: number, chosen: number | null): number[] {
  const all = Array.from({ length }, (_, index) => index + 1).filter((id) => id !== chosen);
  return [...(chosen ? [chosen] : []), ...luck.some(all, count)];
}

function worn(catalogue: { id: number; icon: string }[], drawing?: string): number | null {
  return catalogue.find(({ icon }) => icon === `${drawing}.svg`)?.id ?? null;
}
