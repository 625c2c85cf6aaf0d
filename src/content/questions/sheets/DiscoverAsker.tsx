import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { id, record, text } from '../../../shared/net/shapes';
import { isMe } from '../../../shared/net/session';
import { trade } from '../../../shared/ask/trade';
import { PayButton } from '../../../shared/ask/PayButton';
import { useRequest } from '../../../shared/ask/useRequest';
import { pushScreen } from '../../../shared/open/navigation';
import { useSheet } from '../../../shared/open/openSheet';
import { hasHighGrade } from '../../../shared/state/grades';
import { useStore } from '../../../shared/state/store';
import { Button } from '../../../shared/ui/Button';
import { Face } from '../../../shared/ui/Face';
import { Motion } from '../../../shared/ui/Motion';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Spinner } from '../../../shared/ui/Spinner';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { Glance } from '../../answered/Glance';
import { arrivalOfAsker } from '../arrival';
import type { Asker } from '../feature';
import { DiscoverAsker as Texts } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

const price = 500;
/** How long the hidden face shakes before it shows itself. */
const suspense = 1000;

const Reply = record({
  dataUserAnonymous: record({ id_user: id, pseudo: text, profile_img: text }),
});

/** Who is behind an anonymous question: asked once, with its price. */
export default function DiscoverAsker({
  question,
  onRevealed,
  onRefused,
}: SheetProps<'modalDiscoverAnonymous'>) {
  const texts = useTexts(Texts);
  const { busy, hold, leave } = useSheet();
  const isDetective = useStore(hasHighGrade);
  const isFree = isDetective && isMe(question.id_else_user);
  const [found, setFound] = useState<Asker | null>(null);
  const [shown, setShown] = useState(false);
  const [discover] = useRequest(() =>
    trade({
      path: '/app/economy/discoverAnonymous.php',
      fields: { idQuestion: question.id },
      shape: Reply,
      arrival: arrivalOfAsker(question.id),
      price: isFree ? 0 : price,
      sheet: 'stays',
      toast: 'long',
      onDone({ dataUserAnonymous }) {
        setFound(dataUserAnonymous);
        onRevealed(dataUserAnonymous);
      },
      onRefused() {
        onRefused();
        leave();
      },
    }),
  );

  useEffect(() => {
    if (!found) return;
    // Nobody leaves in the middle of it.
    const release = hold();
    const end = setTimeout(() => {
      release();
      setShown(true);
    }, suspense);
    return () => clearTimeout(end);
  }, [found, hold]);

  if (found && shown) {
    return (
      <SheetPanel title="Anonyme découvert">
        <View style={styles.found}>
          <Motion motion="grow">
            <Face picture={found.profile_img} size={125} />
          </Motion>
          <Text color="quiet" center>
            {`${found.pseudo} ${texts.asked}\u00a0:`}
          </Text>
          <Text size="dialog" center numberOfLines={8}>
            “{question.question}”
          </Text>
          <Button
            label={texts.seeProfile}
            onPress={() => pushScreen('Profile', { id: found.id_user })}
          />
        </View>
      </SheetPanel>
    );
  }
  const hidden = <Picture name="userHidden" size={80} />;
  return (
    <SheetPanel title={texts.discover}>
      <Glance>{found ? <Motion motion="shake">{hidden}</Motion> : hidden}</Glance>
      <View style={styles.bottom}>
        {busy || found ? (
          <Spinner size={44} />
        ) : (
          <PayButton
            label={texts.discoverBtn}
            price={isFree ? 0 : price}
            lack={texts.noGigs}
            onPay={() => void discover()}
          />
        )}
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  bottom: { justifyContent: 'center', gap: 12, minHeight: 96, paddingVertical: 16 },
  found: { alignItems: 'center', gap: 12, paddingVertical: 16 },
});
