import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTagFollow } from '../../shared/people/hashtags';
import { getMediaURL } from '../../shared/net/medias';
import type { Read } from '../../shared/net/shapes';
import { flag, id, list, number, orNull, record, text, textOrNull } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { useCountTogether } from '../../shared/state/apart';
import { DataContent } from '../../shared/state/records';
import { hashtagFollowed } from '../../shared/state/signals';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Bone, Skeleton } from '../../shared/ui/Skeleton';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { legible } from '../../shared/ui/legible';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { useHeader } from '../../shared/stack/useHeader';
import { ContentList, useContentList } from '../../content/ContentList';
import { Gradient } from '../../platform/Gradient';
import { cleanTag } from './cleanTag';
import { formFor } from '../../shared/words/counts';
import * as texts from './texts';

const TagColors = record({
  rand1: number,
  rand2: number,
  rand4: number,
  rand5: number,
  rand6: number,
});

const Page = record({
  dataContents: list(DataContent),
  hashtagImage: textOrNull,
  hashtagColor: orNull(TagColors),
  infos: orNull(record({ contentsNB: number, followsNB: number })),
  isFollowedHashtag: flag,
  dataUsers: list(text),
  suggestHashtagsSimilar: list(id),
});
type Tag = Omit<Read<typeof Page>, 'dataContents'>;

/** One hashtag: who follows it, what is like it, and everything posted with it. */
export default function HashtagsShow({ route, navigation }: ScreenProps<'HashtagsShow'>) {
  const hashtag = cleanTag(route.params.hashtag);
  const words = useTexts(texts.HashtagsShow);
  const [tag, setTag] = useState<Tag | null>(null);
  const contents = useContentList({
    page: ({ first, offset, shown }) => ({
      path: '/app/utils/searchShow.php',
      fields: {
        hashtag,
        limitNbContents: offset,
        newVersion: 1,
        indexAlreadyLoaded: first ? undefined : shown.map(({ id }) => id),
      },
      shape: Page,
      bare: true,
    }),
    rows: ({ dataContents, ...about }, first) => {
      if (first) setTag(about);
      return dataContents;
    },
    step: 10,
  });
  const follow = useTagFollow(
    (_, followed) => setTag((now) => now && withFollow(now, followed)),
    hashtagFollowed.send,
  );
  const count = useCountTogether(tag?.infos?.contentsNB ?? 0, contents.rows);
  const colors = tag?.hashtagColor
    ? [first(tag.hashtagColor), second(tag.hashtagColor)]
    : undefined;

  // The header continues the banner.
  useHeader({ title: `#${hashtag}`, ...(colors && { ground: colors[0], tint: 'white' }) });

  return (
    <ContentList
      list={contents}
      threshold={3.5}
      empty={{ icon: 'pound', title: `${words.noContents} #${hashtag}`, text: words.beFirst }}
      header={
        tag ? (
          <>
            <Banner
              tag={tag}
              count={contents.rows.length && count}
              colors={colors ?? ['rgb(152,0,122)', 'rgb(64,0,93)']}
              onFollow={() => follow(hashtag, !tag.isFollowedHashtag)}
              onFollowers={() =>
                navigation.push('UserShowContent', {
                  of: 1,
                  type: 'hashtagsFollowers',
                  hashtag,
                  title: `${words.subscribedTo} #${hashtag}`,
                })
              }
            />
            <Similar
              tags={tag.suggestHashtagsSimilar}
              color={colors?.[1] ?? 'rgb(64,0,93)'}
              onPress={(similar) => navigation.push('HashtagsShow', { hashtag: similar })}
            />
          </>
        ) : contents.status === 'failed' ? null : (
          <Coming />
        )
      }
    />
  );
}

/** The place of the banner and the hashtags below it. */
function Coming() {
  return (
    <Skeleton>
      <View style={styles.banner}>
        <Bone width={85} height={85} radius={15} />
        <View style={styles.counts}>
          <Bone width="60%" />
          <Bone width="45%" />
        </View>
        <Bone width={100} height={44} radius={15} />
      </View>
      <View style={styles.similar}>
        {[1, 2, 3, 4, 5].map((place) => (
          <Bone key={place} height={36} radius={7} style={styles.chip} />
        ))}
      </View>
    </Skeleton>
  );
}

interface BannerProps {
  tag: Tag;
  /** Of its contents: none where the member is shown none. */
  count: number;
  colors: readonly string[];
  onFollow: () => void;
  onFollowers: () => void;
}

function Banner({ tag, count, colors, onFollow, onFollowers }: BannerProps) {
  const main = useTexts(Main);
  const { followed } = useTexts(texts.HashtagsShow);
  const language = useLanguage();
  const { hashtagImage, infos, dataUsers, isFollowedHashtag } = tag;
  return (
    <Gradient colors={[colors[0]!, colors[1]!]} style={styles.banner}>
      {hashtagImage && <Photo source={hashtagImage} style={styles.picture} />}
      <View style={styles.counts}>
        <Count number={count} of={main.contentsCounted} />
        {infos && infos.followsNB > 0 && <Count number={infos.followsNB} of={main.followers} />}
        {dataUsers.length > 0 && (
          <Touchable
            style={styles.faces}
            accessibilityLabel={formFor(2, main.followers, language)}
            onPress={onFollowers}
          >
            {dataUsers.slice(0, 5).map((picture, place) => (
              <Photo
                key={place}
                source={getMediaURL('users/avatars/', picture)}
                style={[styles.face, { borderColor: colors[1] }, place > 0 && styles.overlapping]}
              />
            ))}
            <Icon name="chevron-right" size={20} color="white" />
          </Touchable>
        )}
      </View>
      <Touchable style={styles.follow} aria-pressed={isFollowedHashtag} onPress={onFollow}>
        {isFollowedHashtag && <Icon name="check" size={18} color="white" />}
        <Text size="button" color="white">
          {isFollowedHashtag ? followed : main.follow}
        </Text>
      </Touchable>
    </Gradient>
  );
}

function Count({ number: count, of }: { number: number; of: string }) {
  return (
    <Text color="white">
      <Text weight="bold" color="white">
        {count}
      </Text>{' '}
      {formFor(count, of, useLanguage())}
    </Text>
  );
}

interface SimilarProps {
  tags: string[];
  color: string;
  onPress: (tag: string) => void;
}

function Similar({ tags, color, onPress }: SimilarProps) {
  return (
    <View style={styles.similar}>
      {tags.map((tag) => (
        <Touchable
          key={tag}
          style={[styles.chip, { backgroundColor: color }]}
          onPress={() => onPress(tag)}
        >
          <Text size="username" weight="semi" numberOfLines={1} color="white">
            #{tag}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

function withFollow(tag: Tag, isFollowedHashtag: boolean): Tag {
  if (isFollowedHashtag === tag.isFollowedHashtag) return tag;
  const infos = tag.infos ?? { contentsNB: 0, followsNB: 0 };
  const followsNB = Math.max(0, infos.followsNB + (isFollowedHashtag ? 1 : -1));
  return { ...tag, isFollowedHashtag, infos: { ...infos, followsNB } };
}

const first = ({ rand1, rand2 }: Read<typeof TagColors>) =>
  legible(`rgb(${rand1},${rand2},${rand1})`);
const second = ({ rand4, rand5, rand6 }: Read<typeof TagColors>) =>
  legible(`rgb(${rand4},${rand5},${rand6})`);

const styles = StyleSheet.create({
  banner: {
    ...inRow(14),
    // It goes on where the header ends.
    marginTop: -10,
    padding: 16,
    paddingTop: 8,
  },
  // On a narrow phone it makes room for the words.
  picture: { width: 85, minWidth: 0, flexShrink: 1, aspectRatio: 1, borderRadius: 15 },
  counts: { flexGrow: 1, gap: 4 },
  faces: { flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  face: { width: 27, height: 27, borderRadius: 14, borderWidth: 1 },
  overlapping: { marginLeft: -10 },
  follow: {
    ...inRow(4),
    justifyContent: 'center',
    minWidth: 100,
    height: 44,
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: 'rgba(40,0,60,.32)',
  },
  similar: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, padding: 10 },
  chip: {
    flexGrow: 1,
    flexBasis: '30%',
    minWidth: 100,
    height: 36,
    paddingHorizontal: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
  },
});
