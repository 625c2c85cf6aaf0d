import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PayButton } from '../../../shared/ask/PayButton';
import { useRequest } from '../../../shared/ask/useRequest';
import { useSheet } from '../../../shared/open/openSheet';
import { Face } from '../../../shared/ui/Face';
import { Photo } from '../../../shared/ui/Photo';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Spinner } from '../../../shared/ui/Spinner';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { Glance } from '../Glance';
import { answerPrice, arePhotos, photoOf, seeAnswer } from '../seeAnswer';
import { SeeAnswer } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

/** Offers to reveal what one member answered, and shows it once it is paid. */
export default function DiscoverAnswer({ voter, ...content }: SheetProps<'modalDiscoverAnswer'>) {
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
          <PayButton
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
            {arePhotos(content.typeContent) ? (
              <Photo source={photoOf(answer)} fit="contain" style={styles.photo} />
            ) : (
              <Text size="dialog" center>
                {answer}
              </Text>
            )}
          </>
        )}
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  bottom: { justifyContent: 'center', gap: 12, minHeight: 96, paddingVertical: 16 },
  photo: { width: 160, height: 160, alignSelf: 'center', borderRadius: 10 },
});
