import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { vibrate } from '../../platform/haptics';
import { isMe } from '../../shared/net/session';
import { pushScreen } from '../../shared/open/navigation';
import { useContent } from '../../shared/state/contents';
import { looks } from '../../shared/state/ownRecord';
import type { Opinion, Poll, PollPhotos } from '../../shared/state/records';
import { Main } from '../../shared/words/common';
import { Avatar } from '../../shared/ui/Avatar';
import { Box, Ground, Tap, Words } from '../../shared/ui/Light';
import { LinkedText } from '../../shared/ui/LinkedText';
import { Sign } from '../../shared/ui/Sign';
import { fonts } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import type { Colors } from '../../shared/ui/theme';
import { useColors } from '../../shared/ui/theme';
import { crownAction } from '../../shared/people/crownAction';
import { textsNow, useTexts } from '../../shared/words/texts';
import { openContentOptions } from '../options/openOptions';
import { cardColors } from './cardColors';
import { CommentPreviews } from './CommentPreviews';
import type { PlaceOfCard } from './Content';
import { ContextLines } from './ContextLines';
import { Counters } from './Counters';
import { DuelPhotos } from './DuelPhotos';
import { Names } from './Names';
import { OpinionBody } from './OpinionBody';
import { openAdvertisement } from './openAdvertisement';
import { PollBody } from './PollBody';
import { RepostBanner } from './RepostBanner';
import { CardText } from './CardText';
import { cardLook } from './styles';
import { Card } from './texts';

export type Published = Poll | PollPhotos | Opinion;

/** What members publish: who wrote it, what, and how it is answered. */
export function PostedCard({
  item: given,
  fullscreen = false,
  noBorder,
  onProfile,
}: PlaceOfCard & { item: Published }) {
  // Parts that no vote changes get `given`: it stays the same record, so a vote doesn't draw them
  // again.
  const item = useContent(given);
  // Members who change their picture or name see it on their cards at once.
  const author = looks.some((part) => given[part] !== item[part]) ? item : given;
  const colors = useColors();
  const look = cardLook(colors);
  const written = textOf(item);
  const { own, text: ink } = cardColors(item, colors);

  return (
    <Ground
      onPress={() => (fullscreen ? openContentOptions(item) : openPage(item))}
      onHold={() => {
        openContentOptions(item);
        vibrate(1);
      }}
      style={[look.card, (fullscreen || noBorder) && look.bare]}
    >
      {item.id_user_repost && <RepostBanner item={given} colors={colors} />}
      <ContextLines item={given} promoted={item.promoted} colors={colors} />
      <Box style={styles.head}>
        <Avatar
          user={author}
          id={given.id_user}
          size={49}
          stories
          online={given.userStatus}
          anonymous={given.anonymous}
          markAction={crownAction(author)}
          onPress={onProfile && !given.id_user_repost ? undefined : () => openAuthor(given)}
          style={styles.face}
        />
        <Author
          item={author}
          pinned={item.pinned || item.pinnedUser}
          isPrivate={item.private}
          colors={colors}
        />
        {item.typeContent === 'poll' && item.limitPoll !== '' && (
          <EndOfPoll limit={item.limitPoll} />
        )}
        {written !== '' && (
          <CardText text={written} fullscreen={fullscreen}>
            {(lines) => (
              <LinkedText
                text={written}
                identified={item.identified}
                linkColor={colors.link}
                lines={lines}
                style={[look.text, own !== null && [styles.coloured, { color: ink }]]}
              />
            )}
          </CardText>
        )}
      </Box>
      <Body item={item} colors={colors} fullscreen={fullscreen} />
      <Counters item={item} colors={colors} fullscreen={fullscreen} />
      {!fullscreen && given.comments.length > 0 && <CommentPreviews item={given} colors={colors} />}
    </Ground>
  );
}

export interface PartProps<Item> {
  item: Item;
  colors: Colors;
}

export interface BodyProps<Item> extends PartProps<Item> {
  fullscreen: boolean;
}

function Body({ item, ...rest }: BodyProps<Published>): ReactNode {
  switch (item.typeContent) {
    case 'poll':
      return <PollBody item={item} {...rest} />;
    case 'poll_photos':
      return <DuelPhotos item={item} {...rest} />;
    case 'opinion':
      return <OpinionBody item={item} {...rest} />;
  }
}

interface AuthorProps extends PartProps<Published> {
  pinned: boolean;
  isPrivate: boolean;
}

function Author({ item, pinned, isPrivate, colors }: AuthorProps) {
  const main = useTexts(Main);
  const texts = useTexts(Card);
  const sequel = item.thread ? texts.sequel : item.threadNb !== null ? `#${item.threadNb}` : null;
  const nameless = `${main.anonymous}${isMe(item.id_user) ? ` (${main.me})` : ''}`;
  const lock = isPrivate && (
    <Tap label={texts.private} onPress={() => showToast(texts.contentPrivate)}>
      <Sign name="lock" style={[styles.mark, { color: colors.quiet }]} />
    </Tap>
  );
  const isDuel = item.typeContent === 'poll_photos';
  return (
    <Names
      name={item.anonymous ? nameless : item.nom}
      username={item.anonymous ? undefined : item.pseudo}
      color={item.anonymous ? null : item.name_color}
      date={
        pinned ? (
          <Sign name="pin" label={texts.pinned} style={[styles.mark, { color: colors.date }]} />
        ) : (
          item.datepoll
        )
      }
      colors={colors}
      onPress={() => openAuthor(item)}
    >
      {isDuel && lock}
      {item.trend && <Words style={styles.mark}>🔥</Words>}
      {item.typeContent === 'poll' && item.isTopPoll && <Words style={styles.mark}>👑</Words>}
      {!isDuel && lock}
      {sequel && <Words style={styles.sequel}>{sequel}</Words>}
    </Names>
  );
}

function EndOfPoll({ limit }: { limit: string }) {
  const { end } = useTexts(Main);
  const { finishedPoll } = useTexts(Card);
  const finished = limit === 'finished';
  return (
    <Words style={[styles.end, finished && styles.finished]}>
      {finished ? `🏁 ${finishedPoll}` : `${end} ${limit}`}
    </Words>
  );
}

function textOf(item: Published): string {
  switch (item.typeContent) {
    case 'poll':
      return item.questions;
    case 'poll_photos':
      return item.question;
    case 'opinion':
      return item.subject;
  }
}

function openPage(item: Published): void {
  if (item.typeContent === 'opinion' && item.ad) openAdvertisement(item);
  else pushScreen('windowContent', { id: item.id, type: item.typeContent });
}

function openAuthor(item: Published): void {
  if (item.anonymous) showToast(textsNow(Main).anonymousUser);
  else pushScreen('Profile', { id: item.id_user });
}

const styles = StyleSheet.create({
  head: { marginLeft: 69, marginRight: 15, minHeight: 46 },
  face: { position: 'absolute', left: -59, top: 3 },
  coloured: fonts.semi,
  mark: { flexShrink: 0, fontSize: 13, lineHeight: 20 },
  sequel: {
    ...fonts.bold,
    flexShrink: 0,
    marginLeft: 'auto',
    paddingHorizontal: 8,
    fontSize: 11,
    lineHeight: 18,
    borderRadius: 9,
    color: 'white',
    backgroundColor: 'rgb(152,0,100)',
    overflow: 'hidden',
  },
  end: { ...fonts.regular, fontSize: 12, lineHeight: 20, color: 'rgb(135,135,135)' },
  finished: { color: 'rgb(214,28,60)' },
});
