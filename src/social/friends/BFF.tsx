import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '../../shared/open/names';
import { list, record, text } from '../../shared/net/shapes';
import { openSheet } from '../../shared/open/openSheet';
import { dispatch } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Button } from '../../shared/ui/Button';
import { PagedList } from '../../shared/lists/PagedList';
import { usePagedList } from '../../shared/lists/usePagedList';
import { Motion } from '../../shared/ui/Motion';
import { Orbs } from '../../shared/ui/Orbs';
import { pairName } from '../../shared/people/pairNames';
import { TwoFaces } from '../../shared/people/TwoFaces';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { useColors } from '../../shared/ui/theme';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Gradient } from '../../platform/Gradient';
import { Reaction, ReactionRow } from './ReactionRow';
import * as texts from './texts';

const Page = record({ pseudoElseUser: text, userBFFStatus: text, contents: list(Reaction) });

/** The member and their best friend: what they are called, and what the friend answered lately. */
export default function BFF({ route, navigation }: ScreenProps<'BFF'>) {
  const words = useTexts(texts.BFF);
  const main = useTexts(Main);
  const language = useLanguage();
  const { backgroundColor } = useColors();
  const { top } = useSafeAreaInsets();
  const { idElseUser, profileImg } = route.params;
  const [pseudo, setPseudo] = useState('');
  const [name, setName] = useState('');

  const reactions = usePagedList({
    page: ({ first, offset, shown }) => ({
      path: '/app/social/bff/BFFShow.php',
      fields: {
        idElseUser,
        limitNbContents: first ? undefined : offset,
        indexAlreadyLoaded: first ? undefined : shown.map(({ index }: Reaction) => index),
      },
      shape: Page,
    }),
    rows({ pseudoElseUser, userBFFStatus, contents }, first) {
      if (first) {
        setPseudo(pseudoElseUser);
        setName(userBFFStatus);
      }
      return contents;
    },
    keyOf,
    step: 30,
    onRefused(error) {
      // The other one has ended it meanwhile.
      dispatch({ type: 'SET_BFF', value: null });
      navigation.goBack();
      showToast(error);
    },
  });

  const pair = (
    <View>
      <Gradient colors={['rgb(249,0,102)', 'rgb(64,0,93)']} angle={135} style={styles.pair}>
        <Orbs on="banner" />
        <Motion motion="grow">
          <TwoFaces picture={profileImg} sign="bff" />
        </Motion>
        <Text size="dialog" center color="white">
          {name ? `${main.status} : ${pairName(name, language)}` : ' '}
        </Text>
        <Text center color="white">
          {pseudo && `${main.with} ${pseudo}`}
        </Text>
        <Button
          small
          ground="loggedOut"
          label={main.manage}
          disabled={!name}
          onPress={() =>
            openSheet('modalBFFManage', {
              friend: { id: idElseUser, pseudo, profileImg },
              name,
              onRenamed: setName,
            })
          }
          style={styles.manage}
        />
      </Gradient>
      <Text size="heading" role="heading" style={styles.title}>
        {words.reactions}
      </Text>
    </View>
  );

  return (
    <View style={[styles.page, { backgroundColor, paddingTop: top }]}>
      <View style={styles.bar}>
        <RoundButton icon="close" label={main.close} onPress={() => navigation.goBack()} />
        <Text size="screen" role="heading">
          BFF
        </Text>
      </View>
      <PagedList
        list={reactions}
        keyOf={keyOf}
        header={pair}
        threshold={0.5}
        empty={{
          icon: 'heart-multiple',
          title: `${pseudo} ${words.hasntReactYet}`,
          text: words.hasntReactYetDesc,
        }}
      >
        {(reaction) => <ReactionRow reaction={reaction} picture={profileImg} />}
      </PagedList>
    </View>
  );
}

const keyOf = ({ index }: Reaction) => index;

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { ...inRow(4), height: 52, paddingHorizontal: 4 },
  pair: {
    overflow: 'hidden',
    alignItems: 'center',
    margin: 8,
    paddingVertical: 20,
    borderRadius: 15,
  },
  manage: { marginTop: 14 },
  title: { paddingTop: 14, paddingBottom: 6, paddingHorizontal: 16 },
});
