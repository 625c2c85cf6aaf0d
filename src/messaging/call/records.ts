import type { Read } from '../../shared/net/shapes';
import {
  byKind,
  flag,
  id,
  kind,
  number,
  numberOrNull,
  record,
  text,
  textOrNull,
} from '../../shared/net/shapes';

const between = {
  /** Who says it, and to whom. */
  idUser: id,
  idElseUser: id,
  /** Of which call; 0: an older app, which doesn't tell. */
  callStartLaunch: number,
};

/** What two phones tell each other about a call. All phones of both members hear it. */
export const CallMessage = byKind('type', {
  call: record({
    ...between,
    type: kind('call'),
    /** Which phone of theirs it is. */
    phone: text,
    callData: record({ pseudoElseUser: text, profileImgElseUser: text, callStartLaunch: number }),
  }),
  answer: record({
    ...between,
    type: kind('answer'),
    /** 1 yes, 0 no, -1 busy or not to be called. */
    status: number,
    /** Which phone of theirs it is. */
    phone: text,
    /** It was the first to answer, and says so again. */
    hasCall: flag,
  }),
  offerDescription: record({
    ...between,
    type: kind('offerDescription'),
    value: record({ type: kind('offer'), sdp: text }),
  }),
  answerDescription: record({
    ...between,
    type: kind('answerDescription'),
    value: record({ type: kind('answer'), sdp: text }),
  }),
  eventCandidate: record({
    ...between,
    type: kind('eventCandidate'),
    value: record({ candidate: text, sdpMid: textOrNull, sdpMLineIndex: numberOrNull }),
  }),
  /** 1: their camera is on; -1: they ask whether it still rings. */
  statusWebcam: record({ ...between, type: kind('statusWebcam'), status: number }),
  /** -1: the service has ended it. */
  stopCall: record({ ...between, type: kind('stopCall'), status: number, phone: text }),
});
export type CallMessage = Read<typeof CallMessage>;
