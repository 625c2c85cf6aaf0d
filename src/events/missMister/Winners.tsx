import { StyleSheet, View } from 'react-native';
import { useSteps } from '../../shared/basics/useSteps';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Moving } from '../../shared/ui/Moving';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { looks } from './looks';
import { Side } from './Panel';
import type { Category, Contest } from './records';
import { TitleButton } from './TitleButton';

/** First both finalists are there, then the other one fades away. */
const moments = [5000, 5500];

export function Winners({ contest, category }: { contest: Contest; category: Category }) {
  const { seeProfile } = useTexts(Main);
  const step = useSteps(moments);
  const winner = contest.winners[category];
  const [first, second] = contest.finalists[category];
  const { name, crown, text } = looks[category];
  const isAlone = step === moments.length;
  if (!winner) return null;
  return (
    <Side category={category}>
      <View style={styles.stand}>
        <Motion motion="drop" style={styles.person}>
          <View>
            <Face picture={winner.profile_img} size={120} />
            <Picture name={crown} size={58} style={styles.crown} />
          </View>
          <Text size="heading" center numberOfLines={1}>
            {isAlone ? `${name} ${winner.nom || winner.pseudo}` : `@${winner.pseudo}`}
          </Text>
          {first && (
            <Text size="heading" style={{ color: text }}>
              {first.percent} %
            </Text>
          )}
        </Motion>
        {second && !isAlone && (
          <Moving over={500} style={[styles.person, { opacity: step ? 0 : 0.7 }]}>
            <Face picture={second.profile_img} size={76} />
            <Text size="name" center numberOfLines={1}>
              {`@${second.pseudo}`}
            </Text>
            <Text size="name">{second.percent} %</Text>
          </Moving>
        )}
      </View>
      <TitleButton
        category={category}
        label={seeProfile}
        accessibilityLabel={`${seeProfile} : ${winner.pseudo}`}
        onPress={() => pushScreen('Profile', { id: winner.id_user })}
      />
    </Side>
  );
}

const styles = StyleSheet.create({
  stand: { flex: 1, ...inRow(24), justifyContent: 'center', paddingTop: 24, paddingBottom: 12 },
  person: { alignItems: 'center', gap: 4, maxWidth: '55%' },
  crown: { position: 'absolute', top: -30, alignSelf: 'center' },
});
