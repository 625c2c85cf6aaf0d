import { StyleSheet } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { getMediaURL } from '../../shared/net/medias';
import type { DataUser } from '../../shared/state/records';
import { Box, Ground, Tap, Words } from '../../shared/ui/Light';
import { Photo } from '../../shared/ui/Photo';
import { fonts, sizes } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';

const mostInterests = 4;

/** Somebody to meet. */
export function PersonCard({ user }: { user: DataUser }) {
  const colors = useColors();
  const { id, pseudo, nom, age, bio, typeMSG, profile_img, hashtags } = user;
  const more = [user.profile_img2, user.profile_img3].filter((picture) => picture !== null);
  const ink = { color: colors.secondTextColor };
  const quiet = { color: colors.quiet };

  return (
    <Ground
      label={pseudo}
      onPress={() => pushScreen('Profile', { id })}
      style={[styles.card, { backgroundColor: colors.backgroundColor }]}
    >
      <Box style={[styles.top, { backgroundColor: colors.borderColor }]}>
        <Photo source={getMediaURL('users/avatars/', profile_img)} style={styles.photo} />
        <Box style={styles.over}>
          {more.length > 0 && (
            <Box style={styles.row}>
              {more.map((picture) => (
                <Photo
                  key={picture}
                  source={getMediaURL('users/avatars/', picture)}
                  style={styles.small}
                />
              ))}
            </Box>
          )}
          <Box style={styles.row}>
            {hashtags.slice(0, mostInterests).map(({ interest }) => (
              <Tap
                key={interest}
                slop={6}
                onPress={() => pushScreen('HashtagsShow', { hashtag: interest })}
                style={styles.interest}
              >
                <Words lines={1} style={styles.interestName}>{`#${interest}`}</Words>
              </Tap>
            ))}
          </Box>
        </Box>
      </Box>
      <Box style={styles.about}>
        <Box style={styles.who}>
          <Words
            lines={1}
            label={age === null ? undefined : `${nom || pseudo}, ${age}`}
            style={[styles.name, ink]}
          >
            {nom || pseudo}
          </Words>
          {age !== null && <Words label={null} style={[styles.age, ink]}>{`,\u00a0${age}`}</Words>}
        </Box>
        <Words lines={1} style={[styles.username, quiet]}>{`@${pseudo}`}</Words>
        {bio !== '' && (
          <Words lines={3} style={[styles.bio, ink]}>
            {bio}
          </Words>
        )}
        {typeMSG !== '' && (
          <Words lines={1} style={[styles.why, quiet]}>
            {typeMSG}
          </Words>
        )}
      </Box>
    </Ground>
  );
}

const styles = StyleSheet.create({
  card: {
    height: '100%',
    flexDirection: 'column',
    borderRadius: 20,
    overflow: 'hidden',
    boxShadow: '0px 8px 24px rgba(40,0,60,.28)',
  },
  top: { flex: 1, minHeight: 0 },
  photo: { position: 'absolute', width: '100%', height: '100%' },
  over: { position: 'absolute', left: 12, right: 12, bottom: 12, gap: 6 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  small: { width: 54, height: 72, borderRadius: 10, borderWidth: 2, borderColor: 'white' },
  interest: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: 'rgba(40,0,60,.72)',
  },
  interestName: { ...sizes.rowNote, ...fonts.semi, color: 'white' },
  about: { paddingTop: 12, paddingBottom: 14, paddingHorizontal: 16 },
  who: { flexDirection: 'row' },
  name: { ...sizes.dialog, flexShrink: 1 },
  age: { ...sizes.dialog, flexShrink: 0 },
  username: sizes.rowNote,
  bio: { ...sizes.card, marginTop: 6 },
  why: { ...sizes.counter, marginTop: 6 },
});
