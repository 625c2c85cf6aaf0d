import { spawn } from 'node:child_process';
import { delimiter, resolve } from 'node:path';

/** Finds the commands of the packages, also where a script was started without npm. */
const PATH = [resolve('node_modules/.bin'), process.env.PATH].join(delimiter);

const running = new Set();
for (const signal of ['SIGINT', 'SIGTERM']) {
  process.once(signal, () => {
    running.forEach((child) => child.kill());
    process.kill(process.pid, signal);
  });
}

/** Runs a command and keeps what it says; `hear` gets it at once. */
export function run(command, env, hear) {
  const start = Date.now();
  const child = spawn(command, {
    shell: true,
    stdio: ['ignore', 'pipe', 'pipe'],
    env: { ...process.env, PATH, ...env },
  });
  running.add(child);
  let output = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream.setEncoding('utf8').on('data', (text) => {
      output += text;
      hear?.(text);
    });
  }
  return new Promise((resolve) => {
    child.on('close', (code) => {
      running.delete(child);
      resolve({ passed: code === 0, output, seconds: Math.round((Date.now() - start) / 1000) });
    });
  });
}
