import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { inTurn } from '../../shared/ask/inTurn';
import { sendRequest } from '../../shared/ask/useRequest';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import type { Action, Maybe } from './Actions';
import { ActionRow } from './Actions';
import type { StaffContent } from './content';
import { contentKinds } from './content';
import { ContentQuote } from './ContentQuote';
import { canDelete, deletion } from './deletion';
import { tellDone } from './DoneBar';
import type { Decision } from './useDecisions';
import { deletionStep, carryOut } from './steps';
import { useFate } from './useFate';

const actions = '/app/admin/contents/contentsActions.php';

interface ContentCardProps {
  item: StaffContent;
  /** For lists of what waits for a decision. */
  decide?: (decision: Decision) => void;
}

interface Fate {
  /** Deleted, or decided: its card has nothing left to ask. */
  isGone: boolean;
  isHidden: boolean;
}

/** A content with what staff can do about it, and ways to what stands above and below it. */
export function ContentCard({ item, decide }: ContentCardProps) {
  const { id: idContent, kind: typeContent, suspectWord, under } = item;
  const [{ isGone, isHidden }, decided] = useFate<Fate>(item, {
    isGone: false,
    isHidden: item.isHidden,
  });
  // The second tap of a finger isn't meant for the card that comes in its place.
  const [hasLeft, leave] = useState(isGone);
  useEffect(() => {
    const wait = setTimeout(leave, 300, isGone);
    return () => clearTimeout(wait);
  }, [isGone]);
  if (isGone && hasLeft) return null;

  const { below, above } = contentKinds[typeContent];
  const parent = above && under[above[2]];
  const isContent = ['poll', 'poll_photos', 'likeornot'].includes(typeContent);
  const isMessage = ['message', 'group_msg'].includes(typeContent);
  const mayAct = !isMessage && !suspectWord && !item.waitsForDuo;

  function onDeleted() {
    decided({ isGone: true });
    if (item.author.id) openSheet('modalAdminAvertAsk', { idUserContent: item.author.id });
    else tellDone('Contenu supprimé avec succès');
  }
  const removal = deletion('/app/contents/contentDelete.php', { idContent, type: typeContent });
  const remove = () =>
    openSheet('modalDeleteContent', {
      name: 'ce contenu',
      request: {
        path: removal.path,
        post: (signal) => carryOut([deletionStep(removal)], signal),
        sheet: 'closesWhenDone',
        onDone: onDeleted,
      },
    });
  /** Such a poll is also found outside the list of those that wait: by a search, or among the latest. */
  function join(status: 0 | 1, done: string) {
    const request = { path: actions, fields: { type: 'setPollDuoStatus', idContent, status } };
    if (decide) return decide({ ...request, done });
    sendRequest({
      ...request,
      unread: true,
      now: () => decided({ isGone: true }),
      undo: () => decided({ isGone: false }),
      onDone: () => tellDone(done),
    });
  }

  const rows: Maybe<Action>[][] = [
    [
      !!below &&
        item.below > 0 && {
          label: `${item.below} ${below[1]}`,
          tone: 'plain',
          onPress: () =>
            pushScreen('ContentsMultiple', {
              idContent,
              typeContent: below[0],
              parentContent: item,
            }),
        },
      !!above &&
        !!parent && {
          label: above[1],
          tone: 'plain',
          onPress: () =>
            pushScreen('ContentsFullscreen', { idContent: parent, typeContent: above[0] }),
        },
    ],
    [
      mayAct &&
        canDelete && {
          label: 'Supprimer',
          icon: 'trash-can-outline',
          tone: 'danger',
          onPress: remove,
        },
      mayAct &&
        isContent && {
          label: isHidden ? 'Afficher sur le fil' : 'Masquer du fil',
          tone: 'orange',
          onPress: () => hide(item, !isHidden, decided),
        },
    ],
    [
      item.waitsForDuo && {
        label: 'Ne pas ajouter',
        tone: 'danger',
        onPress: () => join(0, 'Sondage écarté des duos'),
      },
      item.waitsForDuo && {
        label: 'Ajouter aux sondages duo',
        tone: 'green',
        onPress: () => join(1, 'Sondage ajouté aux duos'),
      },
    ],
    [
      item.votes !== null &&
        !item.waitsForDuo && {
          label: `Envoyer en sondage du jour${item.votes ? ` · ${item.votes} votes` : ''}`,
          tone: 'orange',
          onPress: () =>
            openSheet('modalAdminSendPollDay', { idPoll: idContent, question: item.words }),
        },
    ],
  ];

  return (
    <View style={[styles.card, isGone && styles.leaving]}>
      <ContentQuote item={item} />
      {rows.map((row, place) => (
        <ActionRow key={place} of={row} />
      ))}
    </View>
  );
}

/** Takes a content out of the feeds, or brings it back. */
function hide(item: StaffContent, isHidden: boolean, show: (change: Partial<Fate>) => void): void {
  const { id: idContent, kind: typeContent } = item;
  sendRequest(
    inTurn(`hidden ${typeContent} ${idContent}`, {
      path: actions,
      fields: { type: 'hideContent', idContent, typeContent, hidden: Number(isHidden) },
      unread: true,
      now: () => show({ isHidden }),
      undo: () => show({ isHidden: !isHidden }),
      onDone: () =>
        tellDone(
          isHidden
            ? "Contenu masqué sur les fil de l'accueil"
            : "Contenu réaffiché sur les fil de l'accueil",
          () => hide(item, !isHidden, show),
        ),
    }),
  );
}

const styles = StyleSheet.create({
  card: { gap: 6, paddingVertical: 8, paddingHorizontal: 16 },
  leaving: { opacity: 0.4, pointerEvents: 'none' },
});
