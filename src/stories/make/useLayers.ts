import type { Dispatch, SetStateAction } from 'react';
import { useState } from 'react';
import { isVideo } from '../../shared/media/sentFiles';
import { openSheet } from '../../shared/open/openSheet';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import type { LayerKind, Spot, StoryText } from '../StoryLayers';
import type { Made } from './made';
import { StoryCreate } from './texts';

/** Over a video layers rest at the top of the page: new ones begin in its middle too. */
const middleOfFilm = {
  texts: { x: 0, y: 330 },
  gifs: { x: 135, y: 320 },
  poll: { x: 47, y: 290 },
} as const;

/** The middle, or a place above or below it where nothing lies yet. */
function freeSpot({ texts, gifs, poll, media }: Made, kind: LayerKind): Spot {
  const isTaken = (y: number) =>
    [...texts, ...gifs, ...poll].some(({ style }) => Math.abs((style?.y ?? 0) - y) < 80);
  const { x, y } = isVideo(media) ? middleOfFilm[kind] : { x: 0, y: 0 };
  const free = [0, -170, 170, -270, 270].find((away) => !isTaken(y + away)) ?? 0;
  return { x, y: y + free, scale: 1 };
}

export interface Layers {
  /** Writes a text, or changes one. */
  write: (text?: StoryText) => void;
  addGif: () => void;
  /** Writes the poll, or changes it. */
  ask: () => void;
  /** Where a finger has left a layer; null: nowhere. */
  place: (kind: LayerKind, id: number, spot: Spot | null) => void;
  /** What is shown while a sheet lies over the story. */
  withoutEdited: Made;
}

/** What a member lays over their picture. */
export function useLayers(made: Made, change: Dispatch<SetStateAction<Made>>): Layers {
  const words = useTexts(StoryCreate);
  const [edited, setEdited] = useState('');
  const isEdited = (kind: LayerKind, { id }: { id: number }) => edited === `${kind} ${id}`;
  const startOf = (kind: LayerKind) => ({
    id: made.layers,
    hidden: false,
    style: freeSpot(made, kind),
  });
  const layers = made.layers + 1;

  return {
    write(text) {
      setEdited(text ? `texts ${text.id}` : '');
      openSheet('modalStoryTextCreate', {
        text,
        onDone(written) {
          const isBlank = written.text.trim() === '';
          if (text) {
            const next = (now: StoryText) => (now.id === text.id ? { ...now, ...written } : now);
            change((now) => ({
              ...now,
              texts: isBlank ? now.texts.filter(({ id }) => id !== text.id) : now.texts.map(next),
            }));
          } else if (!isBlank) {
            const added = { ...startOf('texts'), ...written, identify: '' };
            change((now) => ({ ...now, layers, texts: [...now.texts, added] }));
            if (made.texts.length === 0) showToast(words.addBtn, 'long');
          }
        },
      });
    },
    addGif() {
      setEdited('');
      openSheet('modalGifs', {
        onPick: ({ url }) =>
          change((now) => ({
            ...now,
            layers,
            gifs: [...now.gifs, { ...startOf('gifs'), src: url }],
          })),
      });
    },
    ask() {
      const [poll] = made.poll;
      setEdited(poll ? `poll ${poll.id}` : '');
      const empty = { nbVoteAnswer1: 0, nbVoteAnswer2: 0, usersIDVoted: [] };
      openSheet('modalStoryPollCreate', {
        poll,
        onDone: (written) =>
          change((now) => ({
            ...now,
            layers,
            poll: [{ ...(poll ?? { ...startOf('poll'), ...empty }), ...written }],
          })),
      });
    },
    place(kind, id, spot) {
      if (spot) {
        const moved = (layer: { id: number }) =>
          layer.id === id ? { ...layer, style: spot } : layer;
        change((now) => ({ ...now, [kind]: now[kind].map(moved) }));
        return;
      }
      // The layer under the finger hears that it has left: a browser that can't tell it swallows the
      // next tap.
      const thrown = (now: Made) => now[kind].filter((layer) => layer.id !== id);
      setTimeout(() => change((now) => ({ ...now, [kind]: thrown(now) })), 100);
    },
    withoutEdited: {
      ...made,
      texts: made.texts.filter((text) => !isEdited('texts', text)),
      poll: made.poll.filter((poll) => !isEdited('poll', poll)),
    },
  };
}
