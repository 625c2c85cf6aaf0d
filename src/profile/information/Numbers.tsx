import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { isMe } from '../../shared/net/session';
import { Picture } from '../../shared/ui/pictures/Picture';
import type { PictureName } from '../../shared/ui/pictures/pictures';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { formFor, grouped } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { Infos } from './infos';
import * as texts from './texts';

interface Fact {
  value: number | string;
  label: string;
  picture: PictureName;
  note?: string;
}

/** What a member has done and gathered here; what is nothing yet is left out. */
export function Numbers({ infos }: { infos: Infos }) {
  const words = useTexts(texts.ProfileInfos);
  const language = useLanguage();
  const colors = useColors();
  const { success, spendTimeConnected, stats } = infos;
  const { asked = 0, askedAnonymous = 0 } = stats ?? {};
  // To others, a count that grows as an anonymous question appears would tell who asked it.
  const isOwn = isMe(infos.id);
  const facts: Fact[] = [
    { value: infos.davovidir, label: words.davovidir, picture: 'profileIcons/davovidir' },
    { value: infos.nbFavorited, label: words.addedFavNb, picture: 'profileIcons/fav' },
    { value: infos.nbTopContents, label: words.topPolls, picture: 'profileIcons/crown' },
    { value: spendTimeConnected, label: words.spendTime, picture: 'profileIcons/sablier' },
    { value: infos.profileVisits, label: words.profileVisits, picture: 'profileIcons/user' },
    { value: infos.badges, label: words.badges, picture: 'profileIcons/badge' },
    {
      value: success && `${success} / 33`,
      label: words.success,
      picture: 'profileIcons/trophy',
    },
    { value: infos.nbVotes, label: words.votes, picture: 'profileIcons/votes' },
    {
      value: isOwn ? asked : asked - askedAnonymous,
      label: words.questionsAsked,
      picture: 'profileIcons/ask',
      note: isOwn && askedAnonymous > 0 ? `(${askedAnonymous} ${words.anonymousOnes})` : undefined,
    },
    { value: infos.nbColorsUser, label: words.contentsColor, picture: 'profileIcons/coloredText' },
  ];
  const known = facts.filter(({ value }) => value !== '' && value !== '0' && value !== 0);

  return (
    <ScrollView
      horizontal
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.facts}
    >
      {known.map(({ value, label, picture, note }) => (
        <View
          key={label}
          accessible
          style={[
            styles.fact,
            { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow },
          ]}
        >
          <Picture name={picture} size={26} />
          <Text size="screen">{typeof value === 'number' ? grouped(value, language) : value}</Text>
          <Text size="username" color="quiet" center>
            {formFor(Number(value), label, language)}
          </Text>
          {note && (
            <Text size="date" color="quiet">
              {note}
            </Text>
          )}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  facts: { gap: 10, paddingHorizontal: 16 },
  fact: {
    alignItems: 'center',
    gap: 4,
    width: 124,
    paddingHorizontal: 8,
    paddingVertical: 14,
    borderRadius: 15,
  },
});
