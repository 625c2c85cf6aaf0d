import type { Read } from '../../shared/net/shapes';
import { flag, id, number, orNull, record, text, textOrNull } from '../../shared/net/shapes';
import { StaffContent } from '../shared/content';

export const Report = record({
  id,
  id_user: text,
  pseudoUser: text,
  profileImgUser: text,
  idUserReported: text,
  pseudoElseUser: text,
  nameUserReported: text,
  profileImgUserReported: text,
  report_type: text,
  type: text,
  id_object: text,
  reportMsg: text,
  date: text,
  treated: flag,
  treatedBy: text,
  action_on_report: textOrNull,
  isAuto: flag,
  isIP: flag,
  lastReportsNb: number,
  media: textOrNull,
  photo: textOrNull,
  photoVuzidirizo: textOrNull,
  content: orNull(StaffContent),
  /** No picture is taken of its card. */
  treatedType: flag,
});
export type Report = Read<typeof Report>;
