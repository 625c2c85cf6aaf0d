import { StyleSheet, View } from 'react-native';
import { useSteps } from '../../shared/basics/useSteps';
import { Announced } from '../../shared/ui/Announced';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Moving } from '../../shared/ui/Moving';
import { Picture } from '../../shared/ui/pictures/Picture';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { counted, grouped } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { edgeOf, useLyingSize } from './Lying';
import { gold, tones } from './look';
import { staked, toneOf } from './rules';
import type { Result, Table } from './table';
import { showsAfter } from './table';
import { Roulette } from './texts';
import { Wheel } from './Wheel';

/** The number shows, goes to the side, and what it means comes in. */
const moments = [showsAfter, showsAfter + 1500, showsAfter + 2000];

interface DrawProps {
  table: Table;
  result: Result;
  onLeave: () => void;
}

/** The wheel turns, and then everybody sees what it has brought. */
export function Draw({ table, result, onLeave }: DrawProps) {
  const texts = useTexts(Roulette);
  const language = useLanguage();
  const { close } = useTexts(Main);
  const { width, height } = useLyingSize();
  const step = useSteps(moments);
  const { drawn, won } = result;
  const size = Math.min(500, height * 1.28);
  // On a short phone the words need what the wheel would take.
  const isShort = width < 700;
  const hidden = size * (isShort ? 0.62 : 0.34);
  const room = width - size + hidden;

  return (
    <View style={styles.page}>
      <View style={[styles.wheel, { right: -hidden, top: (height - size) / 2 }]}>
        <Wheel size={size} drawn={drawn} pointer={-90} spins={showsAfter} />
      </View>
      <Announced role="status" style={StyleSheet.absoluteFill}>
        {step === 0 ? (
          <Motion motion="pulse" style={[styles.middle, { width: room }]}>
            <Text size="dialog">{texts.spins}</Text>
          </Motion>
        ) : (
          <Moving
            over={500}
            pace="springy"
            style={[
              styles.middle,
              { width: room, transform: [{ translateX: step > 1 ? 80 - room / 2 : 0 }] },
            ]}
          >
            <Motion
              motion="grow"
              style={[styles.number, { backgroundColor: tones[toneOf(drawn)] }]}
            >
              <Text weight="bold" maxFontSizeMultiplier={1} style={styles.drawn}>
                {drawn}
              </Text>
            </Motion>
          </Moving>
        )}
        {step === moments.length && (
          <Motion motion="fade" style={[styles.says, { width: room - 168 }]}>
            <Meaning drawn={drawn} />
            {won > 0 ? (
              <View style={styles.row}>
                <Text
                  role="heading"
                  numberOfLines={1}
                  adjustsFontSizeToFit
                  style={[styles.win, isShort && styles.lower]}
                >
                  {`${texts.youWin} ${grouped(won, language)}`}
                </Text>
                <Picture name="gigs" size={28} />
              </View>
            ) : (
              <Text size="screen" role="heading">
                {staked(table.bet) ? texts.noWin : texts.noStake}
              </Text>
            )}
            <Winners players={table.players} />
          </Motion>
        )}
      </Announced>
      <RoundButton
        icon="close"
        label={close}
        ground="shade"
        disc={44}
        onPress={onLeave}
        style={[styles.close, { left: edgeOf(width) }]}
      />
    </View>
  );
}

function Meaning({ drawn }: { drawn: number }) {
  const texts = useTexts(Roulette);
  const tone = toneOf(drawn);
  const range = drawn <= 18 ? `1 ${texts.upTo} 18` : `19 ${texts.upTo} 36`;
  const words = drawn ? [drawn % 2 ? texts.odd : texts.even, range] : [];
  return (
    <View style={styles.row}>
      {[texts[tone], ...words].map((word, place) => (
        <View
          key={word}
          style={[styles.pill, place === 0 && { backgroundColor: tones[tone] }, styles.rim]}
        >
          <Text size="button">{word}</Text>
        </View>
      ))}
    </View>
  );
}

/** Who has won most, and what all have won together. */
function Winners({ players }: Pick<Table, 'players'>) {
  const texts = useTexts(Roulette);
  const language = useLanguage();
  const winners = players.filter(({ numberTotalGigsWon: won }) => won > 0);
  const most = Math.max(...winners.map(({ numberTotalGigsWon: won }) => won));
  const best = winners.find(({ numberTotalGigsWon: won }) => won === most);
  if (!best) return null;
  const total = winners.reduce((sum, { numberTotalGigsWon: won }) => sum + won, 0);
  return (
    <View style={styles.winners}>
      <Face picture={best.profileImg} size={44} />
      <View style={styles.best}>
        <Text size="name" numberOfLines={1}>
          {best.pseudo}
        </Text>
        <Text size="username">{`${texts.bestWin} ${grouped(most, language)}`}</Text>
      </View>
      <View style={styles.total}>
        <Text size="name">{counted(winners.length, texts.winners, language)}</Text>
        <Text size="username">{`${grouped(total, language)} Doro`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  close: { position: 'absolute', top: 9 },
  wheel: { position: 'absolute' },
  middle: {
    position: 'absolute',
    left: 0,
    top: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: {
    width: 96,
    height: 96,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: 20,
    borderColor: gold,
    boxShadow: '0px 10px 36px rgba(0,0,0,.5)',
  },
  drawn: { fontSize: 56, lineHeight: 64, color: 'white' },
  says: { position: 'absolute', left: 152, top: 0, bottom: 0, justifyContent: 'center', gap: 18 },
  row: inRow(8),
  pill: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: 'rgba(255,255,255,.14)',
  },
  rim: { boxShadow: 'inset 0px 0px 0px 1px rgba(255,255,255,.16)' },
  win: { fontSize: 34, lineHeight: 42, fontFamily: 'SignikaNegative-Bold', color: gold },
  lower: { fontSize: 24, lineHeight: 30 },
  winners: { ...inRow(12), padding: 10, borderRadius: 20, backgroundColor: 'rgba(255,255,255,.1)' },
  best: { flex: 1 },
  total: { alignItems: 'flex-end' },
});
