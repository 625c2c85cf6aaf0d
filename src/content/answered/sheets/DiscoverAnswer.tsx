import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../../app/net/useRequest';
import { useSheet } from '../../../app/sheets/openSheet';
import { Face } from '../../../app/ui/Face';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { Spinner } from '../../../app/ui/Spinner';
import { Text } from '../../../app/ui/Text';
import { useTexts } from '../../../app/ui/texts';
import { Glance } from '../Glance';
import { PayToSee } from '../PayToSee';
import { answerPrice, seeAnswer } from '../seeAnswer';
import type { AnsweredSheets } from '../sheets';
import { SeeAnswer } from '../texts';

/** Offers to reveal what one member answered, and shows it once it is paid. */
export default function DiscoverAnswer({
  voter,
  ...content
}: AnsweredSheets['modalDiscoverAnswer']) {
  const texts = useTexts(SeeAnswer);
  const { busy } = useSheet();
  const [answer, setAnswer] = useState<string | null>(null);
  const [reveal] = useRequest(() => ({
    ...seeAnswer(content, voter.id, setAnswer),
    sheet: 'stays',
  }));

  return (
    <SheetPanel
      title={`${texts.seeResponse} ${voter.pseudo}`}
      text={
        answer === null
          ? `${texts.seeAnswer} ${voter.pseudo}\u00a0? ${texts.seeAnswer2}`
          : undefined
      }
    >
      <Glance>
        <Face picture={voter.profile_img} size={80} />
      </Glance>
      <View style={styles.bottom}>
        {busy ? (
          <Spinner size={44} color="rgb(0, 185, 255)" />
        ) : answer === null ? (
          <PayToSee
            label={texts.seeAnswerBtn}
            price={answerPrice}
            lack={`${texts.noGigs} ${voter.pseudo}`}
            onPay={() => void reveal()}
          />
        ) : (
          <>
            <Text color="quiet" center>
              {`${texts.chossedAnswer} ${voter.pseudo}\u00a0:`}
            </Text>
            <Text size="dialog" center>
              {answer}
            </Text>
          </>
        )}
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  bottom: { justifyContent: 'center', gap: 12, minHeight: 96, paddingVertical: 16 },
});
