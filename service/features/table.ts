import type { Feature } from '../feature';
import { account } from './account';
import { contentOptions } from './contentOptions';
import { contentWindow } from './contentWindow';
import { explorer } from './explorer';
import { feed } from './feed';
import { gifs } from './gifs';
import { hashtags } from './hashtags';
import { inbox } from './inbox';
import { live } from './live';
import { people } from './people';
import { profileReviews } from './reviews';
import { publishing } from './publishing';
import { questions } from './questions';
import { session } from './session';
import { soundBox } from './soundBox';
import { startUp } from './startUp';
import { stories } from './stories';
import { votes } from './votes';
import { whoAnswered } from './whoAnswered';

/**
 * What the service answers. To add something that the app asks for:
 *
 * 1. Write `features/yours.ts`, which exports a `Feature`: one entry a path, one an event. `feature.ts`
 *    says what an entry gets and may answer; `votes.ts` is a good one to copy from.
 * 2. Name it here.
 *
 * To hand: `refuse(code, french, english)`; `showContent(content, call)`, `publicUser(member, call)` and
 * the other records of `records/`; `fields.list('indexAlreadyLoaded')` for paging; `keepFile()` of
 * `medias.ts` for uploads; `call.broadcast()` and `call.toMember()`; the relays of `relays.ts`;
 * `perWorld()` for what your feature remembers. Sample people and texts stand in `world/`.
 */
export const features: Record<string, Feature> = {
  account,
  contentOptions,
  contentWindow,
  explorer,
  feed,
  gifs,
  hashtags,
  inbox,
  live,
  people,
  profileReviews,
  publishing,
  questions,
  session,
  soundBox,
  startUp,
  stories,
  votes,
  whoAnswered,
};
