import { useLoaded } from '../../shared/ask/useLoaded';
import { useDeviceId } from '../../shared/basics/useDeviceId';
import type { Read } from '../../shared/net/shapes';
import { flag, number, record, text, textOrNull, there } from '../../shared/net/shapes';
import { dispatch, getState } from '../../shared/state/store';

export const Status = record({
  isPremiumUser: there(flag),
  isDetectiveUser: there(flag),
  isVIPUser: there(flag),
  expirePremium: text,
  expireDetective: text,
  expireVIP: text,
  /** The number of the profile's colour; 0: none. */
  profileColor: number,
  isGhostEnabled: flag,
  isBadgePremiumVisible: flag,
  isBadgeDetectiveVisible: flag,
  isBadgeVIPVisible: flag,
  isNotifiedProfileVisit: flag,
  /** The name colour that has just come with V.I.P. */
  colorWonVIP: textOrNull,
});
export type GradeStatus = Read<typeof Status>;

/** The member's grade as the service has it; one that has ended ends here, too. */
export function useGradeStatus(onLoaded?: (status: GradeStatus) => void) {
  const deviceID = useDeviceId();
  return useLoaded({
    path: '/app/economy/gradeLoad.php',
    fields: { deviceID },
    of: deviceID,
    shape: Status,
    onLoaded(status) {
      const { isPremiumUser, isDetectiveUser, isVIPUser } = getState().profileUpdate;
      if (isPremiumUser && !status.isPremiumUser)
        dispatch({ type: 'PREMIUM_STATUS', value: false });
      if (isDetectiveUser && !status.isDetectiveUser) {
        dispatch({ type: 'DETECTIVE_STATUS', value: false });
      }
      if (isVIPUser && !status.isVIPUser) dispatch({ type: 'VIP_STATUS', value: false });
      onLoaded?.(status);
    },
  });
}

export const endOf = (status: GradeStatus) => ({
  premium: status.expirePremium,
  detective: status.expireDetective,
  vip: status.expireVIP,
});
