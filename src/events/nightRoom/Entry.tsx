import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { session } from '../../shared/net/session';
import { Button } from '../../shared/ui/Button';
import { Motion } from '../../shared/ui/Motion';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import type { Self as Me } from './records';
import { path, Self } from './records';
import * as texts from './texts';

const hidingPrice = 50;

interface EntryProps {
  onEnter: (me: Me) => void;
  /** Without an answer they may be inside all the same. */
  onFailed: () => void;
}

/** At the door: under the member's own name, or under one that tells nobody who they are. */
export function Entry({ onEnter, onFailed }: EntryProps) {
  const words = useTexts(texts.ZuzozOdov);
  const { bottom } = useSafeAreaInsets();
  const [mayHide, setMayHide] = useState(true);
  const [hides, setHides] = useState(false);

  const [enter, entering] = useRequest((hidden: boolean) =>
    trade({
      price: hidden ? hidingPrice : 0,
      path: path.actions,
      fields: { action: 'enter', status: Number(hidden) },
      shape: Self,
      onDone: (me) => onEnter({ ...me, isHidden: hidden }),
      onRefused: (code) => setMayHide(code !== 180),
      onFailed,
    }),
  );
  const come = (hidden: boolean) => {
    setHides(hidden);
    void enter(hidden);
  };

  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
      <Motion motion="rise" style={styles.moon}>
        <Picture name="zuzozodovLogo" size={132} />
      </Motion>
      <Text size="screen" center>
        {`${words.hello}, ${session.pseudoUserSession} !`}
      </Text>
      <Text size="message" color="quiet" center style={styles.welcome}>
        {words.welcomeZuzozodov}
      </Text>
      <View style={styles.doors}>
        <Button
          full
          label={words.enterWithPseudo}
          busy={entering && !hides}
          disabled={entering}
          onPress={() => come(false)}
        />
        {mayHide && (
          <>
            <Button
              full
              kind="second"
              icon="incognito"
              label={`${words.anonymous} · ${hidingPrice} Doro`}
              busy={entering && hides}
              disabled={entering}
              onPress={() => come(true)}
            />
            <Text size="username" color="quiet" center>
              {words.anonymousDesc}
            </Text>
          </>
        )}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 24, paddingTop: 24 },
  moon: {
    alignSelf: 'center',
    marginBottom: 24,
    borderRadius: 66,
    boxShadow: '0px 0px 44px rgba(150,110,255,.35)',
  },
  welcome: { marginTop: 12 },
  doors: { gap: 12, marginTop: 40 },
});
