import { bottomSheet, feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    /** The contest of the day, or all photos of a former theme. */
    VuzidIrizo: { seeAllVuzidIrizoTheme?: string } | undefined;
  }
  interface Sheets {
    modalLegendVuzidirizo: { theme: string; legend: string; onDone: (legend: string) => void };
  }
}

export default feature({
  screens: {
    VuzidIrizo: screen(() => import('./VuzidIrizo'), {
      flat: true,
      title: 'VuzidIrizo',
      tint: 'white',
      ground: 'rgb(226, 44, 34)',
    }),
  },
  sheets: { modalLegendVuzidirizo: bottomSheet(() => import('./sheets/Legend')) },
});
