import { join } from 'node:path';
import { startService } from './server';
import { samplePassword } from './world/samples/members';

const { PORT = '8080', HOST, ROZIDER_CONTROLS, ROZIDER_PLAIN } = process.env;

void startService({
  port: Number(PORT),
  host: HOST,
  // It stands in for the real service on one machine: trying things out is what it is for.
  controls: ROZIDER_CONTROLS !== '0',
  sessions: join(__dirname, '..', '.cache', `sessions-${PORT}.json`),
  // To see the app with the words of the real one.
  isPlain: ROZIDER_PLAIN === '1',
}).then(
  ({ url, keepSessions }) => {
    for (const signal of ['SIGINT', 'SIGTERM'] as const) {
      process.once(signal, () => {
        keepSessions();
        process.exit();
      });
    }
    console.log(`Rozider: ${url}`);
    console.log(`Sign in as camille, hugo or nora (staff), password ${samplePassword}`);
  },
  (error: Error) => {
    console.error(`The service can't start: ${error.message}`);
    process.exitCode = 1;
  },
);
