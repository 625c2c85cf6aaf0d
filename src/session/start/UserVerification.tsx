import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { watchFront } from '../../platform/appState';
import type { LocalFile } from '../../platform/files';
import { photograph } from '../../shared/media/chooseMedia';
import { useReading } from '../../shared/media/reading';
import { SendingBar } from '../../shared/media/SendingBar';
import { seenIn } from '../../shared/net/requests';
import { number, record, text, textOrNull } from '../../shared/net/shapes';
import { useRequest } from '../../shared/ask/useRequest';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { dispatch } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Button } from '../../shared/ui/Button';
import { ask } from '../../shared/ui/Dialog';
import { Photo } from '../../shared/ui/Photo';
import { Picture } from '../../shared/ui/pictures/Picture';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { deleteOwnAccount } from '../../shared/people/deleteOwnAccount';
import { appStatus } from '../../shared/state/appStatus';
import * as texts from './texts';
import { useOneAd } from './useOneAd';
import { useSignedOut } from './useSignedOut';

const Page = record({ verificationStatus: number, verifType: text, msgAdmin: textOrNull });

const standing = {
  path: '/app/users/userVerifications.php',
  fields: { showPage: 1 },
  shape: Page,
};

const asked = 0;
const askedAgain = 2;
const waiting = 3;
const refused = -1;

/** The account is held until its owner has shown who they are. */
export default function UserVerification() {
  const words = useTexts(texts.UserVerification);
  const main = useTexts(Main);
  const colors = useColors();
  const { top, bottom } = useSafeAreaInsets();
  const [photo, setPhoto] = useState<LocalFile | null>(null);
  useOneAd();

  const loaded = useLoaded({
    ...standing,
    onLoaded: () => setPhoto(null),
    // The account is no longer held.
    onRefused(error) {
      dispatch({ type: 'SET_APP_STATUS', value: appStatus.signedIn });
      if (error) showToast(error);
    },
  });
  const { data: page, refreshing: loading, refresh: load } = loaded;

  const isReading = useReading();
  const [send, isSending, sending] = useRequest(() => ({
    path: standing.path,
    files: { photoData: photo ? { ...photo, name: 'tempIMG' } : undefined },
    arrival: seenIn(standing, ({ verificationStatus }) => verificationStatus === waiting),
    onDone: () => loaded.change((now) => ({ ...now, verificationStatus: waiting })),
  }));
  const [deleteAccount, deleting] = useRequest(() => deleteOwnAccount(words.deletedAccount));
  // Also for whom a photo is still asked: it may have come from another phone, or be wanted no more.
  useSignedOut(deleting, loaded.renew);

  async function shoot() {
    const taken = await photograph('free');
    if (taken) setPhoto(taken);
  }

  async function confirmDeletion() {
    const button = await ask({
      icon: 'trash-can-outline',
      title: words.confirmDelete,
      text: words.confirmDeleteDesc,
      danger: true,
      buttons: [words.deleteAccount, main.cancel],
    });
    if (button === 0) void deleteAccount();
  }

  const card = page?.verifType === 'card';
  const wanted = page?.verificationStatus === asked || page?.verificationStatus === askedAgain;

  // Nobody tells what the team decides, and it takes them a while.
  const learn = useEffectEvent(() => {
    if (page && !wanted && !deleting) loaded.renew();
  });
  useEffect(() => watchFront((front) => front && learn()), []);

  return (
    <ScrollView
      style={{ backgroundColor: colors.backgroundColor }}
      contentContainerStyle={[styles.page, { paddingTop: top + 16, paddingBottom: bottom + 16 }]}
    >
      <View style={styles.heading}>
        <Picture name="logoFullFill" size={36} />
        <Text size="screen" role="heading">
          {words.checking}
        </Text>
      </View>
      {!page || deleting ? (
        <Loaded of={{ ...loaded, data: null }}>{() => null}</Loaded>
      ) : (
        <>
          <Text size="message" color="quiet">
            {card ? words.blockedAccount : words.blockedAccount2}
          </Text>
          {page.verificationStatus === askedAgain && (
            <Text color="danger">{card ? words.verifInfo : words.verifInfo2}</Text>
          )}
          {page.msgAdmin && (
            <Text color="danger">
              {words.msgAdmin} {page.msgAdmin}
            </Text>
          )}
          {wanted && photo ? (
            <>
              <Photo source={photo.uri} style={styles.photo} />
              <Button
                full
                label={main.send}
                busy={isSending || isReading}
                onPress={() => void send()}
              />
              <SendingBar sending={sending} />
              <Button
                kind="quiet"
                label={main.edit}
                disabled={isSending}
                onPress={() => void shoot()}
              />
            </>
          ) : wanted ? (
            <StateView
              icon={card ? 'card-account-details-outline' : 'account-circle-outline'}
              sticker="📸"
              title={card ? words.takePhoto : words.takePhoto2}
              action={{ label: words.takePhoto3, onPress: () => void shoot() }}
              style={styles.camera}
            />
          ) : page.verificationStatus === waiting ? (
            <StateView
              icon="timer-sand"
              sticker="⏳"
              title={words.verifying}
              action={{ label: words.tryAgain, busy: loading, onPress: load }}
            />
          ) : (
            page.verificationStatus === refused && (
              <StateView
                icon="alert-circle-outline"
                sticker="🛑"
                danger
                title={words.refused}
                action={{ label: words.tryAgain, busy: loading, onPress: load }}
              />
            )
          )}
          <Touchable
            disabled={isSending}
            onPress={() => void confirmDeletion()}
            style={styles.deletion}
          >
            <Text weight="semi" color="danger">
              {words.deleteAccount}
            </Text>
          </Touchable>
        </>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 16, paddingHorizontal: 20 },
  heading: inRow(10),
  deletion: { alignSelf: 'center', padding: 12 },
  camera: { paddingVertical: 20 },
  photo: { width: '100%', flexGrow: 1, flexBasis: 200, minHeight: 200, borderRadius: 15 },
});
