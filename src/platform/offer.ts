import { records } from './standIn';

/** What a test may call by `window.__rozider`, where no touch leads to it. */
export function offer(name: string, action: (...given: never[]) => void): void {
  records()[name] = action;
}
