import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Loaded } from '../../shared/ask/Loaded';
import { useAwaited } from '../../shared/ask/useAwaited';
import { useLoaded } from '../../shared/ask/useLoaded';
import { number, record, text } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { openSheet } from '../../shared/open/openSheet';
import { changeOwnRecord } from '../../shared/state/ownRecord';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { Face } from '../../shared/ui/Face';
import { Icon } from '../../shared/ui/pictures/Icon';
import { StateView } from '../../shared/ui/StateView';
import { Steps } from '../../shared/ui/Steps';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { Photos } from './Photos';
import * as texts from './texts';

/** Where the member's request stands. */
const statuses = { none: 0, verified: 1, waiting: 2, refused: -1 };

const Standing = record({ statusPage: number, errorMessage: text });

/** By two photos members show that their profile is theirs; the team looks at them. */
export default function ProfileVerification({
  route,
  navigation,
}: ScreenProps<'ProfileVerification'>) {
  const words = useTexts(texts.ProfileVerification);
  const { leave } = useTexts(Main);
  const colors = useColors();
  const [other, setOther] = useState(route.params?.userSelected);
  const [photographing, setPhotographing] = useState(false);
  const standing = useLoaded({
    of: other ? null : 'own',
    path: '/app/users/profileVerificationActions.php',
    fields: { action: 'checkVerificationStatus' },
    shape: Standing,
    onLoaded({ statusPage }) {
      // The team may have decided since the app was opened.
      if (statusPage === statuses.verified) changeOwnRecord({ verified: true });
    },
  });
  useAwaited(['verification_success', 'verification_refused'], () => {
    if (standing.data?.statusPage === statuses.waiting) standing.renew();
  });
  const leaving = { label: leave, onPress: navigation.goBack };
  const is = (statusPage: number) => () => standing.change((now) => ({ ...now, statusPage }));

  return (
    <View style={[styles.page, { backgroundColor: colors.backgroundColor }]}>
      {other ? (
        <Other {...other} onOwn={() => setOther(undefined)} onLeave={navigation.goBack} />
      ) : (
        <Loaded of={standing}>
          {({ statusPage, errorMessage }) => {
            switch (statusPage) {
              case statuses.verified:
                return (
                  <StateView
                    icon="check-decagram"
                    sticker="🎉"
                    title={words.accountVerified}
                    text={words.accountVerifiedDesc}
                    action={leaving}
                  />
                );
              case statuses.waiting:
                return (
                  <StateView
                    icon="timer-sand"
                    sticker="👀"
                    title={words.checking}
                    text={words.checkingDesc}
                    action={leaving}
                  />
                );
              case statuses.refused:
                return (
                  <StateView
                    danger
                    icon="alert-circle-outline"
                    sticker="🙅"
                    title={words.verifyRefused}
                    text={errorMessage && `${words.reason} ${errorMessage}`}
                    action={{ label: words.restartVerif, onPress: is(statuses.none) }}
                  />
                );
              default:
                return photographing ? (
                  <Photos onSent={is(statuses.waiting)} />
                ) : (
                  <Start onStart={() => setPhotographing(true)} />
                );
            }
          }}
        </Loaded>
      )}
    </View>
  );
}

interface OtherProps {
  pseudo: string;
  profileImg: string;
  onOwn: () => void;
  onLeave: () => void;
}

/** What the tick of somebody else says. */
function Other({ pseudo, profileImg, onOwn, onLeave }: OtherProps) {
  const words = useTexts(texts.ProfileVerification);
  const { leave } = useTexts(Main);
  const { backgroundColor } = useColors();
  const isVerified = useStore((state) => state.profileUpdate.userInfos.verified);
  return (
    <View style={styles.middle}>
      <View>
        <Face picture={profileImg} size={150} />
        <View style={[styles.tick, { backgroundColor }]}>
          <Icon name="check-decagram" size={44} color="mainTextColor" />
        </View>
      </View>
      <Text size="screen" role="heading" center>{`${pseudo} ${words.validated}`}</Text>
      <Text color="quiet" center>{`${words.validatedDesc} @${pseudo}.`}</Text>
      <Button
        label={isVerified ? leave : words.verifyMyProfile}
        onPress={isVerified ? onLeave : onOwn}
        style={styles.button}
      />
    </View>
  );
}

/** How it goes, for whoever has a picture to be compared with. */
function Start({ onStart }: { onStart: () => void }) {
  const words = useTexts(texts.ProfileVerification);
  const { bottom } = useSafeAreaInsets();
  const hasPicture = useStore(
    (state) => state.profileUpdate.userInfos.profile_img !== 'default.png',
  );
  return (
    <ScrollView contentContainerStyle={[styles.start, { paddingBottom: bottom + 20 }]}>
      <View style={styles.middle}>
        <Icon name="check-decagram" size={84} color="mainTextColor" />
        <Text size="screen" role="heading" center>
          {words.verifyHisProfile}
        </Text>
        <Text color="quiet" center>
          {words.verifyDesc1}
        </Text>
        <View style={styles.steps}>
          <Steps
            steps={[
              { icon: 'camera-account', label: words.selfie },
              { icon: 'card-account-details-outline', label: words.idCard },
              { icon: 'shield-check-outline', label: words.team },
            ]}
          />
        </View>
      </View>
      <Button
        full
        label={words.startVerif}
        onPress={() => {
          if (!hasPicture) return showToast(words.needPP, 'long');
          openSheet('modalAvertVerificationProfile', { onContinue: onStart });
        }}
      />
      <Text size="username" color="quiet" center style={styles.time}>
        {words.startVerifBtn}
      </Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: 12,
  },
  tick: { position: 'absolute', right: 0, bottom: 0, borderRadius: 26, padding: 4 },
  button: { marginTop: 12 },
  start: { flexGrow: 1, padding: 20 },
  steps: { alignSelf: 'stretch', marginVertical: 24 },
  time: { marginTop: 8 },
});
