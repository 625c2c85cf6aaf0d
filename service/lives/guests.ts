import { anyOf } from '../world/random';
import { paragraphs } from '../world/texts';
import { openPoll, vote } from './polls';
import type { LiveRoom, Seat } from './room';
import type { LiveRooms } from './rooms';

/** Milliseconds between two things that happen in a room. */
const BEAT = 2500;
/** So many keep a member company who has opened a room. */
const COMPANY = 5;

/** Sample members talk, react and ask in all rooms where somebody is there to see it. */
export function enliven(lives: LiveRooms): void {
  const { world } = lives;
  let beat = 0;
  world.timers.every(BEAT, () => {
    beat += 1;
    for (const room of lives.open.values()) {
      if (!room.real.length) continue;
      const guests = room.guests.filter(({ connection, ghost }) => connection === null && !ghost);
      talk(room, guests);
      if (beat % 2) chat(room, anyOf(guests));
      else react(room, anyOf(guests));
      const isOwn = room.seats.get(room.host)?.connection !== null;
      if (isOwn && guests.length < COMPANY) come(lives, room);
      if (isOwn && beat % 8 === 5) ask(room, guests);
      if (!isOwn && beat % 12 === 3) poll(room, anyOf(guests));
      if (room.poll && !room.poll.finished) {
        const voter = guests.find(({ id }) => !room.poll!.votes.has(id));
        if (voter) vote(room, voter.id, 1 + Math.floor(Math.random() * room.poll.answers.length));
      }
      if (guests.length && beat % 16 === 6) dropGift(room, guests);
    }
  });
}

/** One speaks, and then another one. */
function talk(room: LiveRoom, guests: Seat[]): void {
  const speakers = guests.filter(({ id, muted }) => room.isSpeaker(id) && !muted);
  const next = anyOf(speakers);
  for (const seat of speakers) {
    const isSpeakingUser = seat === next;
    if (seat.isSpeakingUser === isSpeakingUser) continue;
    seat.isSpeakingUser = isSpeakingUser;
    room.tell('userSpeakStatus', { idUser: seat.id, isSpeakingUser });
  }
}

function chat(room: LiveRoom, seat: Seat | undefined): void {
  const [, lines = []] = paragraphs('live.txt');
  const recent = room.messages.slice(-10).map(({ message }) => message);
  const message = anyOf(lines.filter((line) => !recent.includes(line)));
  if (seat && message) room.sayAs(seat.id, 'text', message);
}

function react(room: LiveRoom, seat: Seat | undefined): void {
  const emoji = anyOf(['👋', '😂', '❤️', '👍', '🔥', '👌']);
  if (seat) room.tell('emojiReact', { idUser: seat.id, emoji });
}

/** Somebody finds the room; a private one they have to ask for. */
function come(lives: LiveRooms, room: LiveRoom): void {
  const { world } = lives;
  const free = [...world.members.values()].filter(
    (member) =>
      member.isPlayed &&
      !member.staff &&
      !lives.roomOf(member.id) &&
      !room.refused.has(member.id) &&
      !room.expelled.has(member.id) &&
      !world.areApart(member, room.host),
  );
  const guest = anyOf(free);
  if (!guest) return;
  if (room.mayEnter(guest)) room.enter(room.sit(guest.id));
  else if (!room.knocking.size) room.knock(guest);
}

function ask(room: LiveRoom, guests: Seat[]): void {
  const seat = guests.find(({ coHost, asked }) => !coHost && !asked);
  if (!seat || guests.some(({ asked }) => asked)) return;
  room.askToSpeak(seat);
}

function poll(room: LiveRoom, seat: Seat | undefined): void {
  const [, , polls = []] = paragraphs('live.txt');
  const [subject = '', ...answers] = (anyOf(polls) ?? '').split('|');
  if (seat && !(room.poll && !room.poll.finished)) openPoll(room, seat.id, subject, answers);
}

/** Whoever touches it first has it. */
function dropGift(room: LiveRoom, guests: Seat[]): void {
  const isGigs = Math.random() < 0.4;
  const value = 5 + Math.floor(Math.random() * 20);
  room.dropGift({ type: isGigs ? 'gigs' : 'didorizire', value });
  const rival = anyOf(guests);
  const gift = room.gift;
  room.world.timers.after(5200, () => {
    if (rival && room.gift === gift) room.catchGift(rival.id);
  });
}
