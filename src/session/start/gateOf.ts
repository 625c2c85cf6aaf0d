import type { AppStatus } from '../../shared/state/appStatus';
import { appStatus } from '../../shared/state/appStatus';
import type { MainInfos } from './mainInfos';

type Gates = Pick<
  MainInfos,
  | 'requiredVersionIOS'
  | 'requiredVersionAndroid'
  | 'updatedTerms'
  | 'userBirthdate'
  | 'needPasswordUpdate'
  | 'userStatus'
> & { userInfos: { pseudo_need_change: boolean } };

/** The one gate that stands between a member and the tabs; null when the way is free. */
export function gateOf(infos: Gates, platform: string, build: number): AppStatus | null {
  const required = platform === 'ios' ? infos.requiredVersionIOS : infos.requiredVersionAndroid;
  // Staff come in all the same: a version that nobody has could never be taken back.
  if (required > build && !infos.userStatus) return appStatus.outdated;
  if (infos.updatedTerms !== 0) return appStatus.newTerms;
  if (infos.userBirthdate === null) return appStatus.noBirthdate;
  if (infos.userInfos.pseudo_need_change) return appStatus.noUsername;
  if (infos.needPasswordUpdate) return appStatus.oldPassword;
  return null;
}
