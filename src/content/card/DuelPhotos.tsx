import { StyleSheet } from 'react-native';
import { vibrate } from '../../platform/haptics';
import { getMediaURL } from '../../app/net/medias';
import { isMe } from '../../app/net/session';
import { useRequest } from '../../app/net/useRequest';
import { changeShown } from '../../app/store/contents';
import type { PollPhotos } from '../../app/store/records';
import { Button } from '../../app/ui/Button';
import { Box, Tap, Words } from '../../app/ui/Light';
import { Photo } from '../../app/ui/Photo';
import { Icon } from '../../app/ui/pictures/Icon';
import { closePictures, showPictures } from '../../app/ui/pictureViewer';
import { fonts } from '../../app/ui/Text';
import { useTexts } from '../../app/ui/texts';
import { cardColors } from './cardColors';
import type { BodyProps } from './PostedCard';
import { Card } from './texts';
import type { PhotoNumber } from './votes';
import { percentOf, withPhotoVote } from './votes';

/** Photos to choose between. Each opens at full size, where it can be chosen. */
export function DuelPhotos({ item, colors }: BodyProps<PollPhotos>) {
  const texts = useTexts(Card);
  const [vote] = useRequest((photo: PhotoNumber) => ({
    path: '/app/contents/polls_photos/pollsPhotosActions.php',
    fields: { idPollPhotos: item.id, action: 'vote', photoChoosen: photo },
    now() {
      changeShown(item, (duel) => withPhotoVote(duel, photo));
      vibrate(1);
    },
  }));
  const count = item.photos_nb === 3 || item.photos_nb === 4 ? item.photos_nb : 2;
  const numbers = ([1, 2, 3, 4] as const).slice(0, count);
  const sources = numbers.map((photo) =>
    getMediaURL('contents/polls_photos/poll_photos_media/', item[`photo${photo}`] ?? ''),
  );
  const results = item.voted !== 0 || isMe(item.id_user);
  const { strong } = cardColors(item, colors);

  function open(place: number) {
    showPictures(sources, {
      start: place,
      footer: item.voted
        ? undefined
        : (shown) => (
            <Button
              kind="gradient"
              label={texts.choosePicture}
              onPress={() => {
                closePictures();
                void vote((shown + 1) as PhotoNumber);
              }}
            />
          ),
    });
  }

  return (
    <Box style={styles.photos}>
      {numbers.map((photo, place) => {
        const percent = percentOf(item[`nbVotesPhoto${photo}`], item.nbVotes);
        const own = item.voted === photo;
        return (
          <Tap
            key={photo}
            label={`${texts.photo} ${photo}`}
            style={[styles.place, count === 3 && photo === 3 && styles.whole]}
            onPress={() => open(place)}
          >
            <Photo
              source={sources[place]!}
              style={[
                styles.photo,
                { height: count === 2 ? 240 : 190, borderColor: colors.borderColor },
                { backgroundColor: colors.borderColor },
                results && !own && styles.dimmed,
              ]}
            />
            {own && (
              <Box style={styles.chosen}>
                <Icon name="check-bold" size={16} color="rgb(127,0,133)" />
              </Box>
            )}
            {results && (
              <Box style={styles.result}>
                <Box style={[styles.share, { width: `${percent}%`, backgroundColor: strong }]} />
                <Words style={styles.percent}>{percent}%</Words>
              </Box>
            )}
          </Tap>
        );
      })}
    </Box>
  );
}

const styles = StyleSheet.create({
  photos: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 5, marginLeft: 65, marginRight: 10 },
  place: { width: '50%', padding: 5 },
  whole: { width: '100%' },
  photo: { width: '100%', borderWidth: 1, borderRadius: 10 },
  dimmed: { opacity: 0.6 },
  chosen: {
    position: 'absolute',
    top: 12,
    right: 12,
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  result: {
    position: 'absolute',
    left: 5,
    right: 5,
    bottom: 5,
    height: 18,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,.5)',
  },
  share: { position: 'absolute', left: 0, top: 0, bottom: 0 },
  percent: {
    ...fonts.bold,
    paddingRight: 8,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'right',
    color: 'white',
  },
});
