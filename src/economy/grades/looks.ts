import type { Grade } from '../../shared/state/grades';
import type { PictureName } from '../../shared/ui/pictures/pictures';

interface GradeLook {
  sign: PictureName;
  /** Of its tab and its button. */
  accent: string;
  /** On a pale ground. */
  ink: string;
  /** Of its card and its page. */
  colors: readonly [string, string];
}

export const gradeLooks: Record<Grade, GradeLook> = {
  premium: {
    sign: 'premiumBadge',
    accent: 'rgb(206, 78, 94)',
    ink: 'rgb(190, 58, 66)',
    colors: ['rgb(190, 78, 58)', 'rgb(157, 46, 85)'],
  },
  detective: {
    sign: 'detective',
    accent: 'rgb(35, 169, 206)',
    ink: 'rgb(0, 112, 146)',
    colors: ['rgb(45, 116, 197)', 'rgb(34, 78, 164)'],
  },
  vip: {
    sign: 'vip',
    accent: 'rgb(250, 189, 5)',
    ink: 'rgb(148, 108, 0)',
    colors: ['rgb(182, 120, 0)', 'rgb(130, 76, 0)'],
  },
};
