import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { disc } from '../../shared/ui/disc';
import { Text } from '../../shared/ui/Text';
import { TouchHighlight } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { tagPage, userPage } from './asked';
import { capitalised } from './capitalised';
import { FoundUser } from './FoundUser';
import { HashtagRow } from './HashtagRow';
import { Section } from './Section';
import * as texts from './texts';
import type { Found } from './useResults';

interface BestResultsProps {
  found: Found;
  text: string;
  onPage: (page: number) => void;
}

/** The city, hashtag and members that fit a search, above the contents. */
export function BestResults({ found, text, onPage }: BestResultsProps) {
  const words = useTexts(texts.Search);
  const { contents } = useTexts(Main);
  const { foundedCity, hasHashtags, usersResults, nbUsers, nbContents } = found;
  const [tag] = hasHashtags;

  return (
    <View style={styles.best}>
      {foundedCity && (
        <>
          <Section title={words.city} />
          <City name={text} />
        </>
      )}
      {tag && (
        <>
          <Section title="Hashtag" link={words.showAll} onLink={() => onPage(tagPage)} />
          <HashtagRow tag={tag} />
        </>
      )}
      {nbUsers > 0 && (
        <>
          <Section
            title={words.users}
            link={nbUsers > 3 ? words.showAll : undefined}
            onLink={() => onPage(userPage)}
          />
          {usersResults.slice(0, nbContents > 0 ? 3 : 10).map((user) => (
            <FoundUser key={user.id} user={user} />
          ))}
        </>
      )}
      {nbContents > 0 && <Section title={contents} />}
    </View>
  );
}

export function hasBest({ foundedCity, hasHashtags, nbUsers }: Found): boolean {
  return foundedCity || hasHashtags.length > 0 || nbUsers > 0;
}

function City({ name }: { name: string }) {
  const { tint } = useColors();
  return (
    <TouchHighlight
      style={styles.city}
      onPress={() => pushScreen('SearchType', { kind: 'city', searchText: name })}
    >
      <View style={[styles.disc, { backgroundColor: tint }]}>
        <Text style={styles.sign}>🏘️</Text>
      </View>
      <Text size="message" weight="semi" numberOfLines={1}>
        {capitalised(name)}
      </Text>
    </TouchHighlight>
  );
}

const styles = StyleSheet.create({
  best: { marginTop: -10 },
  city: { ...inRow(12), height: 66, paddingHorizontal: 16 },
  disc: disc(50),
  sign: { fontSize: 24, lineHeight: 32 },
});
