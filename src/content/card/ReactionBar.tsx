import { useState } from 'react';
import type { Opinion } from '../../shared/state/records';
import { inRow } from '../../shared/ui/inRow';
import { Box, Words } from '../../shared/ui/Light';
import { ProgressBar } from '../../shared/ui/ProgressBar';
import { Slider } from '../../shared/ui/Slider';
import { fonts, sizes } from '../../shared/ui/Text';
import { themed } from '../../shared/ui/themed';
import { useTexts } from '../../shared/words/texts';
import { cardColors } from './cardColors';
import type { PartProps } from './PostedCard';
import { Card } from './texts';
import { averageOf } from './votes';

interface ReactionBarProps extends PartProps<Opinion> {
  emoji: string;
  onReact: (value: number) => void;
}

/** Anything between nothing and everything; once given, what all say on average. */
export function ReactionBar({ item, colors, emoji, onReact }: ReactionBarProps) {
  const texts = useTexts(Card);
  const [moved, setMoved] = useState({ on: item.id, value: 50 });
  const value = moved.on === item.id ? moved.value : 50;
  const look = barLook(colors);

  if (item.userReact === -1) {
    return (
      <Box style={look.row}>
        <Words style={look.emoji}>{emoji}</Words>
        <Box style={look.slider}>
          <Slider
            isFinal
            label={texts.yourValue}
            value={value}
            onChange={(to) => setMoved({ on: item.id, value: to })}
            onDone={onReact}
          />
        </Box>
      </Box>
    );
  }
  const average = averageOf(item);
  return (
    <Box style={look.row}>
      <Words style={look.emoji}>{emoji}</Words>
      <Box style={look.bar}>
        <ProgressBar
          share={average / 100}
          color={cardColors(item, colors).mine}
          style={look.share}
        />
        <Words style={look.average}>{`${texts.average} ${average}%`}</Words>
      </Box>
    </Box>
  );
}

const barLook = themed((colors) => ({
  row: { ...inRow(10), minHeight: 44 },
  emoji: { fontSize: 24, lineHeight: 30, color: colors.secondTextColor },
  slider: { flex: 1 },
  bar: {
    flex: 1,
    height: 32,
    justifyContent: 'center',
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: colors.borderColor,
    boxShadow: colors.raisedShadow,
  },
  share: { borderRadius: 0 },
  average: {
    ...sizes.username,
    ...fonts.semi,
    paddingHorizontal: 12,
    color: colors.secondTextColor,
  },
}));
