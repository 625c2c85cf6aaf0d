export * from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

/** Where the rows begin, as phones measure it: also in a list that is turned upside down. */
export function measureFirstChildLayout(rows: HTMLElement, list: HTMLElement) {
  const place = { x: 0, y: 0, width: rows.offsetWidth, height: rows.offsetHeight };
  for (let each: Element | null = rows; each && each !== list;) {
    const { offsetLeft, offsetTop, offsetParent } = each as HTMLElement;
    place.x += offsetLeft;
    place.y += offsetTop;
    each = offsetParent;
  }
  return place;
}
