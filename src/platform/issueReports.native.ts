import { settings } from './settings';
import { readText } from './storage';

let started: ReturnType<typeof start> | undefined;

export async function startIssueReports(): Promise<void> {
  if (!settings.issueReportsKey || (await readText('idUser'))) return;
  started = start();
}

export function nameReporter(idUser: string, tags: Record<string, string>): void {
  void started?.then((service) => {
    service?.registerUser(idUser);
    Object.entries(tags).forEach(([name, value]) => service?.setMetadata(name, value));
  });
}

async function start() {
  try {
    const { default: service } = await import('@shakebugs/react-native-shake');
    await service.start(settings.issueReportsKey);
    // Requests carry passwords and tokens.
    service.setNetworkRequestsEnabled(false);
    return service;
  } catch {
    return null;
  }
}
