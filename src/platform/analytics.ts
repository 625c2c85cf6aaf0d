import type { ScreenView } from './analytics.types';
import { record } from './standIn';

export async function reportScreen(view: ScreenView): Promise<void> {
  record('screens', view);
}

export async function setAnalyticsUser(idUser: string): Promise<void> {
  record('analyticsUser', idUser);
}
