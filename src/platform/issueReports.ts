import { record } from './standIn';

/** Tells the issue reporter who is using the app. */
export function nameReporter(idUser: string, tags: Record<string, string>): void {
  record('issueReports', { idUser, ...tags });
}
