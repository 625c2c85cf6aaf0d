import Module from 'node:module';

/**
 * The tables of screens fetch none by themselves but the one that starts the app up. It can't be
 * read outside an app, and nobody here draws it.
 */
const modules = Module as unknown as { _load(name: string, ...rest: unknown[]): unknown };
const load = modules._load;
modules._load = (name, ...rest) => (name.endsWith('/start/startUp') ? {} : load(name, ...rest));
