import { requireNativeModule } from 'expo';

const clock = requireNativeModule<{ now(): number }>('SteadyClock');

const start = Date.now() - clock.now();

export const countsSleep = true;

/** A phone's own clock counts on while it sleeps. */
export const uptime = (): number => Math.round(start + clock.now());
