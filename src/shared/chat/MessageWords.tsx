import { StyleSheet } from 'react-native';
import { openLink } from '../../platform/browser';
import { Words } from '../ui/Light';
import { stretchesOf } from '../ui/links';
import { Shortened } from '../ui/Shortened';
import { fonts } from '../ui/Text';
import { useColors } from '../ui/theme';
import { chatLooks } from './looks';

/** The words of a message; addresses in them open. */
export function MessageWords({ own, text }: { own: boolean; text: string }) {
  const looks = chatLooks(useColors());
  const look = own ? looks.ownWords : looks.theirWords;
  return (
    <Shortened text={text} most={30} style={[look, fonts.semi]}>
      {(lines) => (
        <Words style={look} lines={lines}>
          {stretchesOf(text).map(({ text: shown, link }, place) =>
            link?.to === 'web' ? (
              <Words
                key={place}
                within
                style={styles.link}
                onPress={() => void openLink(link.address)}
              >
                {shown}
              </Words>
            ) : (
              shown
            ),
          )}
        </Words>
      )}
    </Shortened>
  );
}

const styles = StyleSheet.create({
  link: { fontStyle: 'italic', textDecorationLine: 'underline' },
});
