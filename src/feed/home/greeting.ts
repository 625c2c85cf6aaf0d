import { numberOr, record } from '../../shared/net/shapes';
import { fromStart } from '../../shared/state/told';

/** 0 until a newcomer has been told what the feed shows them. */
const greeting = fromStart(record({ popupInfoForYou: numberOr(1) }));

export const useGreeted = () => greeting.useValue().popupInfoForYou !== 0;
export const endGreeting = () => greeting.set({ popupInfoForYou: 1 });
