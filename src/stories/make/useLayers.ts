import type { Dispatch, SetStateAction } from 'react';
import { useState } from 'react';
import { isVideo } from '../../shared/media/sentFiles';
import { openSheet } from '../../shared/open/openSheet';
import type { Story } from '../../shared/state/stories';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import type { LayerKind, Spot, StoryText } from '../StoryLayers';
import type { Made } from './made';
import { freeSpot } from './spots';
import { StoryCreate } from './texts';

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
  const add = (kind: LayerKind, layer: Partial<Story[LayerKind][number]>) =>
    change((now) => {
      const added = {
        ...layer,
        id: now.layers,
        hidden: false,
        style: freeSpot(now, isVideo(now.media), kind, layer),
      };
      return { ...now, layers: now.layers + 1, [kind]: [...now[kind], added] };
    });

  return {
    write(text) {
      setEdited(text ? `texts ${text.id}` : '');
      openSheet('modalStoryTextCreate', {
        place: `story ${made.key}, text ${text?.id}`,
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
            add('texts', { ...written, identify: '' });
            if (made.texts.length === 0) showToast(words.addBtn, 'long');
          }
        },
      });
    },
    addGif() {
      setEdited('');
      openSheet('modalGifs', { onPick: ({ url }) => add('gifs', { src: url }) });
    },
    ask() {
      const [poll] = made.poll;
      setEdited(poll ? `poll ${poll.id}` : '');
      const empty = { nbVoteAnswer1: 0, nbVoteAnswer2: 0, usersIDVoted: [] };
      openSheet('modalStoryPollCreate', {
        place: `story ${made.key}, poll ${poll?.id}`,
        poll,
        onDone: (written) =>
          poll
            ? change((now) => ({ ...now, poll: [{ ...poll, ...written }] }))
            : add('poll', { ...written, ...empty }),
      });
    },
    place(kind, id, spot) {
      if (spot) {
        const moved = (layer: { id: number }) =>
          layer.id === id ? { ...layer, style: spot } : layer;
        change((now) => ({ ...now, [kind]: now[kind].map(moved) }));
        return;
      }
      // It stays for a moment to hear that the finger has left: a browser swallows the next tap if
      // the element of the last one is gone.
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
