import { randomUUID } from 'node:crypto';
import type { Device } from './device';
import type { System } from './linked';
import { linkedSources, memberNamed, moduleNamed } from './linked';
import { packages } from './packages';
import { reactNative } from './reactNative';
import { Emitter, Shared } from './shared';

type Module = Record<string, unknown>;
type Act = (...given: unknown[]) => unknown;

const sources: Partial<Record<System, string[]>> = {};

/**
 * The native modules by which React Native and the app's packages reach the phone. Whatever a build for
 * this system doesn't hold is missing, as it is there. What it holds and is asked for needs a stand-in:
 * a table of `reactNative.ts`, or of `packages.ts`, that does no more than the sources.
 */
export function modulesOf(device: Device, system: System) {
  const linked = (sources[system] ??= linkedSources(system));
  const standIns: Record<string, object> = { ...reactNative(device, system), ...packages(device) };

  /** Whatever comes back, or is called back with, belongs to the app's realm. */
  const within = (value: unknown, module: Module) => {
    if (typeof value !== 'function' || value.prototype instanceof Emitter) return device.own(value);
    return (...given: unknown[]) => {
      const heard = given.map((each) =>
        typeof each === 'function' ? (...said: unknown[]) => each(...said.map(device.own)) : each,
      );
      const said = (value as Act).apply(module, heard);
      return said instanceof Promise ? said.then(device.own) : device.own(said);
    };
  };

  function standIn(name: string, module: Module, source: string, isExpo: boolean) {
    return new Proxy(module, {
      get(_, member) {
        if (typeof member === 'symbol' || member in module)
          return within(module[member as string], module);
        // What promises and lists look for in everything.
        if (['then', 'toJSON', '$$typeof'].includes(member)) return undefined;
        if (memberNamed(member, isExpo).test(source))
          device.fail(`${name}.${member} has no stand-in`);
        return undefined;
      },
    });
  }

  function find(name: string, isExpo: boolean) {
    const source = linked.find((text) => moduleNamed(name, isExpo).test(text));
    if (source === undefined) return null;
    if (!standIns[name]) device.fail(`The native module ${name} has no stand-in`);
    const module = isExpo ? Object.assign(new Emitter(), standIns[name]) : (standIns[name] ?? {});
    return standIn(name, module as Module, source, isExpo);
  }

  const found = new Map<string, unknown>();
  const once = (isExpo: boolean) => (name: string) => {
    const key = `${isExpo} ${name}`;
    if (!found.has(key)) found.set(key, find(name, isExpo));
    return found.get(key);
  };
  const byExpo = once(true);
  return {
    turbo: once(false),
    expo: {
      modules: new Proxy({}, { get: (_, name) => byExpo(String(name)) ?? undefined }),
      EventEmitter: Emitter,
      NativeModule: Emitter,
      SharedObject: Shared,
      SharedRef: Shared,
      getViewConfig(name: string) {
        if (!byExpo(name)) device.fail(`The native view ${name} is missing`);
        return device.own({ validAttributes: {}, directEventTypes: {} });
      },
      uuidv4: () => randomUUID(),
    },
  };
}
