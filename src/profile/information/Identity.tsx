import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { percentEncoded } from '../../shared/net/requests';
import { openSheet } from '../../shared/open/openSheet';
import { disc } from '../../shared/ui/disc';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import type { PictureName } from '../../shared/ui/pictures/pictures';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { nameInk } from '../../shared/ui/legible';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { openLink } from '../../platform/browser';
import type { Infos } from './infos';
import { gradeOf } from './infos';
import { counted, decimal } from '../../shared/words/counts';
import * as texts from './texts';

interface IdentityProps {
  infos: Infos;
  isClosed: boolean;
}

/** Face, name, how long they have been here, where else they are, and how they are rated. */
export function Identity({ infos, isClosed }: IdentityProps) {
  const words = useTexts(texts.ProfileInfos);
  const colors = useColors();
  const { pseudo, name, snapchat, instagram, hasBeenBlocked } = infos;
  // Who doesn't tell it has an empty one.
  const sex = infos.sex?.string;
  return (
    <View style={styles.identity}>
      <View style={styles.row}>
        <View>
          <Face picture={infos.profileImg} size={75} />
          {sex && (
            <View style={[styles.sex, { backgroundColor: colors.backgroundColor }]}>
              <Picture name={sex === 'Femme' ? 'female' : 'male'} size={20} />
            </View>
          )}
        </View>
        <View style={styles.words}>
          <Text
            size="dialog"
            numberOfLines={1}
            style={{ color: nameInk(infos.name_color, colors) }}
          >
            {name || pseudo}
          </Text>
          <Text numberOfLines={1} color="link">{`@${pseudo}`}</Text>
          {!hasBeenBlocked && (
            <Text size="username" color="quiet">
              {`${words.join} ${infos.registerDate}`}
            </Text>
          )}
        </View>
        <Rating infos={infos} />
      </View>
      {!isClosed && !hasBeenBlocked && (
        <View style={styles.links}>
          {snapchat && (
            <Link
              picture="snapchat"
              label="Snapchat"
              onPress={() => void openLink(`https://www.snapchat.com/add/${nameIn(snapchat)}`)}
            />
          )}
          {instagram && (
            <Link
              picture="instagram"
              label="Instagram"
              onPress={() => void openLink(`https://www.instagram.com/${nameIn(instagram)}`)}
            />
          )}
          <Link
            picture="vov"
            label={`${infos.nbVov} Vov`}
            onPress={() => openSheet('modalInfosVov', { user: infos, nbVov: infos.nbVov })}
          />
        </View>
      )}
    </View>
  );
}

/** Members write it with its "@", too. */
const nameIn = (written: string) => percentEncoded(written.trim().replace(/^@+/, ''));

const grades: Record<ReturnType<typeof gradeOf>, { icon: PictureName; color?: string }> = {
  none: { icon: 'profileIcons/review' },
  poor: { icon: 'profileIcons/review3', color: 'rgb(204, 14, 26)' },
  fair: { icon: 'profileIcons/review2', color: 'rgb(222, 97, 0)' },
  good: { icon: 'profileIcons/review1', color: 'rgb(26, 111, 0)' },
};

function Rating({ infos }: { infos: Infos }) {
  const { profileReview, reviews } = useTexts(texts.ProfileInfos);
  const language = useLanguage();
  const { id, nbReview, avgReview } = infos;
  const { icon, color } = grades[gradeOf(infos)];
  return (
    <Touchable onPress={() => pushScreen('ProfileReview', { idUser: id })} style={styles.rating}>
      {color ? (
        <View style={[styles.average, { backgroundColor: color }]}>
          <Text weight="bold" color="white">
            {`${decimal(avgReview, language)} / 10`}
          </Text>
        </View>
      ) : (
        <Picture name={icon} size={26} />
      )}
      <Text size="date" weight="medium" center>
        {profileReview}
      </Text>
      <Text size="date" color="quiet">
        {counted(nbReview, reviews, language)}
      </Text>
    </Touchable>
  );
}

interface LinkProps {
  picture: PictureName;
  label: string;
  onPress: () => void;
}

function Link({ picture, label, onPress }: LinkProps) {
  const colors = useColors();
  return (
    <Touchable
      hitSlop={4}
      onPress={onPress}
      style={[styles.link, { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow }]}
    >
      <Picture name={picture} size={20} />
      <Text weight="medium">{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  identity: { gap: 16, paddingHorizontal: 16 },
  row: inRow(14),
  sex: { position: 'absolute', left: -4, bottom: -2, ...disc(28) },
  words: { flex: 1, gap: 1 },
  rating: { alignItems: 'center', gap: 2, minWidth: 76 },
  average: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 13 },
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  link: { ...inRow(6), height: 36, paddingHorizontal: 14, borderRadius: 18 },
});
