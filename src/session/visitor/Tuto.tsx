/*
 * Shows the help pages from helpPages twice over: as a row of tabs and, below it, as a pager with
 * one scrolling page for each. Both read and set the same page number, so that a change in either
 * one moves the other. Each page ends with a button to a moderator, as long as the settings name
 * at least one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { settings } from '../../platform/settings';
import { randomBetween } from '../../shared/basics/chance';
import type { ScreenProps } from '../../shared/open/names';
import { Button } from '../../shared/ui/Button';
import { disc } from '../../shared/ui/disc';
import { inRow } from '../../shared/ui/inRow';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Pager } from '../../shared/ui/Pager';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { helpPages } from './help';
import * as texts from './texts';

/** What can be done in the app, and somebody to ask. */
export default function Tuto({ navigation }: ScreenProps<'Tuto'>) {
  const words = useTexts(texts.Tuto);
  const language = useLanguage();
  const colors = useColors();
  const [page, setPage] = useState(0);

  // The moderator is drawn afresh at each press, so that questions spread over the whole list. For
  // an empty list the upper bound would be -1 and no entry is found: the guard then leaves the
  // member where they are.
  function contactModerator() {
    const { moderatorContacts } = settings;
    const moderator = moderatorContacts[randomBetween(0, moderatorContacts.length - 1)];
    if (!moderator) return;
    navigation.push('MessagesContent', {
      idElseUser: moderator.id,
      profileImg: moderator.picture,
      pseudoElseUser: moderator.pseudo,
    });
  }

  // A text is split at its stars, and the pieces at odd places are the stressed ones: "*A poll*
  // has two" gives an empty piece, "A poll" in bold at place 1, and " has two" as it is. Inside
  // that map, words is a piece of text and hides the words of the screen. The icon serves as key
  // of a part, so no page may use one twice.
  return (
    <View style={styles.fill}>
      <PageTabs
        tabs={helpPages.map(({ key }) => ({ title: words[key] }))}
        page={page}
        onChange={setPage}
      />
      <Pager page={page} onChange={setPage}>
        {helpPages.map(({ key, parts }) => (
          <ScrollView key={key} contentContainerStyle={styles.page}>
            {parts.map((part) => (
              <View key={part.icon} style={styles.part}>
                <View style={[styles.disc, { backgroundColor: colors.tint }]}>
                  <Icon name={part.icon} size={28} color={colors.mainTextColor} />
                </View>
                <Text size="message" style={styles.fill}>
                  {part[language].split('*').map((words, place) =>
                    place % 2 ? (
                      <Text key={place} size="message" weight="bold">
                        {words}
                      </Text>
                    ) : (
                      words
                    ),
                  )}
                </Text>
              </View>
            ))}
            {settings.moderatorContacts.length > 0 && (
              <Button
                kind="second"
                icon="message-text"
                label={words.askModerator}
                onPress={contactModerator}
                style={styles.ask}
              />
            )}
          </ScrollView>
        ))}
      </Pager>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: 24, padding: 20 },
  part: inRow(16),
  disc: disc(56),
  ask: { alignSelf: 'center', marginTop: 12 },
});
