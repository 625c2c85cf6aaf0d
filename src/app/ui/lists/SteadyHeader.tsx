import type { ReactNode } from 'react';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

/** What comes and goes above the rows of a list doesn't move them under the reader's eyes. */
export function SteadyHeader({ children }: { children: ReactNode }) {
  const header = useRef<View>(null);

  useEffect(() => {
    const element = header.current as unknown as HTMLElement;
    const list = scrollerOf(element);
    if (!list) return;
    // Some browsers do this by themselves, but only for lists in sight.
    list.style.setProperty('overflow-anchor', 'none');
    let height = element.offsetHeight;
    const observer = new ResizeObserver(() => {
      const change = element.offsetHeight - height;
      height += change;
      if (list.scrollTop > 0) list.scrollTop += change;
      else glideBelow(element, list, change);
    });
    observer.observe(element);
    return () => observer.disconnect();
  }, []);

  return <View ref={header}>{children}</View>;
}

/** At the top of the list the rows make room, but not with a jump under the finger. */
function glideBelow(element: HTMLElement, list: HTMLElement, change: number): void {
  const motion = { transform: [`translateY(${-change}px)`, 'none'] };
  for (let at: Element | null = element; at && at !== list; at = at.parentElement) {
    for (let next = at.nextElementSibling; next; next = next.nextElementSibling) {
      next.animate(motion, { duration: 300, easing: 'ease-out' });
    }
  }
}

function scrollerOf(element: HTMLElement): HTMLElement | null {
  const parent = element.parentElement;
  if (!parent || /auto|scroll/.test(getComputedStyle(parent).overflowY)) return parent;
  return scrollerOf(parent);
}
