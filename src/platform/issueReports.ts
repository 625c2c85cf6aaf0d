import { record } from './standIn';
import { readText } from './storage';

/** Lets whoever isn't signed in tell what goes wrong, from the launch on. */
export async function startIssueReports(): Promise<void> {
  if (!(await readText('userTokenAccount'))) record('issueReports', 'started');
}

/** Tells the issue reporter who is using the app. */
export function nameReporter(idUser: string, tags: Record<string, string>): void {
  record('issueReports', { idUser, ...tags });
}
