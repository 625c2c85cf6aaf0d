import type { ReactNode } from 'react';
import { Shortened } from '../../shared/ui/Shortened';
import { linesOf } from '../../shared/ui/tall';

interface CardTextProps {
  text: string;
  fullscreen: boolean | undefined;
  children: (lines: number | undefined) => ReactNode;
}

/** Lists show how a text begins. Its own page shows it all, unless it would hide what is said below. */
export function CardText({ text, fullscreen, children }: CardTextProps) {
  if (!fullscreen) return children(linesOf(text));
  return (
    <Shortened text={text} most={100}>
      {children}
    </Shortened>
  );
}
