export interface SoundBarsProps {
  /** They dance while it is heard. */
  playing: boolean;
  /** Nine for a voice, thirteen on a profile, five for an effect. */
  count?: 13 | 9 | 5;
  /** Of the highest one. */
  height?: number;
  color?: string;
}

/** Bars of three heights, each with a beat of its own. */
export const bars = {
  low: { height: 0.25, least: 0.4, beat: 320 },
  middle: { height: 0.6, least: 0.58, beat: 150 },
  high: { height: 1, least: 0.7, beat: 200 },
};

export const patterns = {
  13: [
    'low',
    'middle',
    'high',
    'middle',
    'low',
    'low',
    'middle',
    'high',
    'low',
    'middle',
    'high',
    'middle',
    'low',
  ],
  9: ['low', 'middle', 'high', 'middle', 'low', 'low', 'middle', 'high', 'low'],
  5: ['low', 'middle', 'high', 'middle', 'low'],
} as const;
