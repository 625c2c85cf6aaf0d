import { dispatch, getState } from './store';

/** The service has taken them: the balance that the app shows follows. */
export function spendGigs(price: number): void {
  const { gigs } = getState().profileUpdate.userInfos;
  dispatch({ type: 'EDIT_USER_INFOS', value: { type: 'gigs', newValue: gigs - price } });
}
