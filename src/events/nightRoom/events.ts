import { heard } from '../../shared/ask/heard';
import type { Read } from '../../shared/net/shapes';
import { id, list, record } from '../../shared/net/shapes';
import { Line, Party, Song } from './records';

const Named = record({ idUser: id, partyID: id });

/** What the service tells. */
export const hears = {
  zuzozodov_connect: heard('online', record({ dataUsers: list(id) })),
  zuzozodov_disconnect: heard('offline', record({ idUser: id })),
  zuzozodov_messageReceived: heard('line', record({ idUser: Line })),
  zuzozodov_song: heard('song', Song),
  zuzozodov_deletejustprice: heard('withdrawn', Named),
  zuzozodov_errorjustprice: heard('unavailable', Named),
  zuzozodov_acceptjustprice: heard('opponent', record({ ...Named.entries, idElseUser: id })),
  zuzozodov_setPartyJustPrice: heard('party', record({ infosParty: Party })),
};

export type Heard = Read<(typeof hears)[keyof typeof hears]>;
