import type { MainInfos } from './mainInfos';

type Gates = Pick<
  MainInfos,
  | 'requiredVersionIOS'
  | 'requiredVersionAndroid'
  | 'updatedTerms'
  | 'userBirthdate'
  | 'needPasswordUpdate'
> & { userInfos: { pseudo_need_change: boolean } };

/** The one gate that stands between a member and the tabs; null when the way is free. */
export function gateOf(infos: Gates, platform: string, build: number): number | null {
  const required = platform === 'ios' ? infos.requiredVersionIOS : infos.requiredVersionAndroid;
  if (required > build) return 2;
  if (infos.updatedTerms !== 0) return 6;
  if (infos.userBirthdate === null) return 7;
  if (infos.userInfos.pseudo_need_change) return 8;
  if (infos.needPasswordUpdate) return 9;
  return null;
}
