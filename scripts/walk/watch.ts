import { Worker } from 'node:worker_threads';

/** Code that loops for ever holds up its thread, with all timers: another thread has to end it. */
const watcher = new Worker(
  `let end;
  require('node:worker_threads').parentPort.on('message', (fault) => {
    clearTimeout(end);
    end = setTimeout(() => {
      require('node:fs').writeSync(1, fault + '\\n');
      process.kill(process.pid, 'SIGKILL');
    }, 300_000);
  });`,
  { eval: true, execArgv: [] },
);

/** Says this and ends everything, unless it is called again within five minutes. */
export const watch = (fault: string) => watcher.postMessage(fault);
