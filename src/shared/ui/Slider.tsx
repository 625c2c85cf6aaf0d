import { Pieces } from './texts';
import type { SliderLook } from './SliderTrack';
import { SliderTrack } from './SliderTrack';
import { useTexts } from '../words/texts';

export interface SliderProps extends SliderLook {
  value: number;
  /** What it sets. */
  label: string;
  onChange: (value: number) => void;
  onDone?: (value: number) => void;
}

/** Sets one number. */
export function Slider({ value, label, onChange, onDone, ...look }: SliderProps) {
  return (
    <SliderTrack
      {...look}
      values={[value]}
      labels={[label]}
      onChange={([moved]) => onChange(moved!)}
      onDone={([moved]) => onDone?.(moved!)}
    />
  );
}

export type Range = readonly [from: number, to: number];

export interface RangeSliderProps extends SliderLook {
  value: Range;
  /** What it limits: an age. */
  label: string;
  onChange: (value: Range) => void;
  onDone?: (value: Range) => void;
}

/** Sets a lower and an upper limit, each in a bubble over its marker. */
export function RangeSlider({ value, label, onChange, onDone, ...look }: RangeSliderProps) {
  const { from, to } = useTexts(Pieces);
  return (
    <SliderTrack
      bubbles
      {...look}
      values={value}
      labels={[`${label}, ${from}`, `${label}, ${to}`]}
      onChange={([low, high]) => onChange([low!, high!])}
      onDone={([low, high]) => onDone?.([low!, high!])}
    />
  );
}
