import { isDark, useColors } from '../../shared/ui/theme';

/** What a decision or a fact is like: red harms, orange warns, green lets in, teal asks. */
export type Tone = 'danger' | 'orange' | 'green' | 'teal' | 'quiet' | 'plain';

interface Look {
  ink: string;
  /** Behind a button or a band. */
  ground: string;
}

const light: Record<Exclude<Tone, 'quiet' | 'plain'>, Look> = {
  danger: { ink: 'rgb(214,28,60)', ground: 'rgba(214,28,60,.08)' },
  orange: { ink: 'rgb(162,72,0)', ground: 'rgba(214,110,0,.1)' },
  green: { ink: 'rgb(20,118,40)', ground: 'rgba(20,118,40,.1)' },
  teal: { ink: 'rgb(0,100,118)', ground: 'rgba(0,115,133,.1)' },
};

const dark: typeof light = {
  danger: { ink: 'rgb(255,92,112)', ground: 'rgba(255,92,112,.12)' },
  orange: { ink: 'rgb(255,164,74)', ground: 'rgba(255,164,74,.12)' },
  green: { ink: 'rgb(74,204,100)', ground: 'rgba(74,204,100,.12)' },
  teal: { ink: 'rgb(98,200,216)', ground: 'rgba(98,200,216,.12)' },
};

export function useTones(): Record<Tone, Look> {
  const colors = useColors();
  const ground = colors.borderColor;
  return {
    ...(isDark(colors) ? dark : light),
    quiet: { ink: colors.quiet, ground },
    plain: { ink: colors.secondTextColor, ground },
  };
}
