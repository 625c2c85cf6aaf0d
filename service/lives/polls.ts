import { MINUTE } from '../time';
import type { LiveRoom } from './room';

/** A room has one poll at a time, for a minute; its result stays for a while. */
export function openPoll(room: LiveRoom, idUser: number, subject: string, answers: string[]): void {
  const { timers, switches } = room.world;
  const lasts = MINUTE * switches.pace;
  const id = room.world.nextId('live poll');
  const poll = {
    id,
    idUser,
    subject,
    answers,
    date: Date.now(),
    votes: new Map(),
    finished: false,
  };
  room.poll = poll;
  room.tell('createPoll', { dataPoll: room.showPoll() });
  timers.after(lasts, () => {
    poll.finished = true;
    if (room.poll === poll) room.tell('endPoll', { dataPoll: room.showPoll() });
  });
  timers.after(lasts * 1.5, () => {
    if (room.poll !== poll) return;
    room.poll = null;
    room.tell('deletePoll', {});
  });
}

/** Once, and for good. */
export function vote(room: LiveRoom, member: number, answer: number): void {
  const { poll } = room;
  if (!poll || poll.finished || poll.votes.has(member) || !poll.answers[answer - 1]) return;
  poll.votes.set(member, answer);
  room.tell('votePoll', { poll: room.showPoll() });
}
