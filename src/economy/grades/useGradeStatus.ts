import { useEffect, useEffectEvent } from 'react';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useDeviceId } from '../../shared/basics/useDeviceId';
import type { Fields } from '../../shared/net/requests';
import { perStay } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import {
  flag,
  number,
  numberOrNull,
  record,
  text,
  textOrNull,
  there,
} from '../../shared/net/shapes';
import { useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { highestGrade } from '../../shared/state/grades';
import { changeOwnRecord } from '../../shared/state/ownRecord';
import { dispatch } from '../../shared/state/store';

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

export const statusOn = (deviceID: string | null) => ({
  path: '/app/economy/gradeLoad.php',
  fields: { deviceID },
  shape: Status,
  bare: true,
});

/** Name colours that the member has been shown: a service may tell of one again and again. */
const shown = perStay(new Set<string>());

/** The member's grade as the service has it, which is how it stands everywhere from then on. */
export function useGradeStatus(onLoaded?: (status: GradeStatus) => void) {
  const deviceID = useDeviceId();
  const navigation = useNavigation();
  const status = useLoaded({
    ...statusOn(deviceID),
    of: deviceID,
    onLoaded(status) {
      dispatch({ type: 'SET_GRADE', value: highestGrade(status) });
      const { colorWonVIP } = status;
      const isNews = colorWonVIP !== null && !shown.has(colorWonVIP);
      if (isNews) {
        shown.add(colorWonVIP);
        changeOwnRecord({ name_color: colorWonVIP });
        openSheet('modalVIPColors', { colorWonVIP });
      }
      onLoaded?.(isNews ? status : { ...status, colorWonVIP: null });
    },
  });

  // A week that has just been paid for shows wherever the member comes back to.
  const renew = useEffectEvent(() => {
    if (status.data) status.renew();
  });
  useEffect(() => navigation.addListener('focus', renew), [navigation]);
  return status;
}

const Code = record({ statusCode: numberOrNull });

/** What a holder sets is kept, whatever the service answers but 0. */
export const settingOf = (fields: Fields) => ({
  path: '/app/economy/premiumLoad.php',
  fields,
  unread: true,
  shape: (answer: unknown) => (Code(answer)?.statusCode === 0 ? undefined : true),
});

export const endOf = (status: GradeStatus) => ({
  premium: status.expirePremium,
  detective: status.expireDetective,
  vip: status.expireVIP,
});
