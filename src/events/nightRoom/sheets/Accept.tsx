import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from '../../../shared/state/store';
import { Button } from '../../../shared/ui/Button';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { NightFace, OnNight } from '../Night';
import type { Line } from '../records';
import { ZuzozOdov } from '../texts';

interface AcceptProps {
  challenge: Line;
  title: string;
  text: string;
  busy: boolean;
  onAccept: () => void;
  children?: ReactNode;
}

/** Codes for a challenge that somebody else was faster to take, or that is gone. */
export const isGone = (code: number) => [250, 404, 180.1].includes(code);

/** The member and who has challenged the room, face to face. */
export function Accept({ challenge, title, text, busy, onAccept, children }: AcceptProps) {
  const { accept } = useTexts(ZuzozOdov);
  const own = useStore(({ profileUpdate }) => profileUpdate.userInfos.profile_img);
  const { pseudo, profileImg, anonymous } = challenge;
  return (
    <OnNight>
      <SheetPanel>
        <View role="group" aria-label={title} style={styles.body}>
          <View style={styles.faces}>
            <NightFace picture={own} hidden={false} size={72} style={styles.own} />
            <NightFace picture={profileImg} hidden={anonymous} size={72} style={styles.other} />
          </View>
          <Text size="dialog" center>{`${pseudo} ${title}`}</Text>
          <Text color="quiet" center>
            {text}
          </Text>
          {children}
          <Button full label={accept} busy={busy} onPress={onAccept} style={styles.button} />
        </View>
      </SheetPanel>
    </OnNight>
  );
}

const ring = { borderWidth: 4, borderColor: 'rgb(25,25,25)', borderRadius: 40 };
const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 8, paddingTop: 20, paddingHorizontal: 10 },
  faces: { flexDirection: 'row', marginBottom: 6 },
  own: { ...ring, zIndex: 1 },
  other: { ...ring, marginLeft: -18 },
  button: { marginTop: 14 },
});
