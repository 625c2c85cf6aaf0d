import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { filesIn } from '../build.mjs';

export type System = 'android' | 'ios';

/** React Native keeps its own halves apart; C++ is for both. */
const reactNative = {
  android: ['ReactAndroid/src/main/java', 'ReactCommon/react/nativemodule'],
  ios: ['React/CoreModules', 'Libraries', 'ReactApple', 'ReactCommon/react/nativemodule'],
};
const native = { android: ['android'], ios: ['ios', 'apple'] };

/**
 * What a build for a phone really holds: the native sources of all packages that it links, with the
 * settings of now. Nothing else has a native half there, whatever the app imports.
 */
export function linkedSources(system: System): string[] {
  const ask = (what: string, platform: string) =>
    JSON.parse(
      execFileSync(
        join('node_modules', '.bin', 'expo-modules-autolinking'),
        [what, '--platform', platform, '--json'],
        { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] },
      ),
    );
  const { modules } = ask('resolve', system === 'ios' ? 'apple' : system);
  const { dependencies } = ask('react-native-config', system);
  const names: string[] = modules.map(({ packageName }: { packageName: string }) => packageName);
  return [
    ...reactNative[system].map((part) => join('node_modules/react-native', part)),
    ...[...new Set([...names, ...Object.keys(dependencies)])]
      .flatMap((name) => [join('node_modules', name), join('modules', name)])
      .flatMap((folder) => native[system].map((part) => join(folder, part))),
  ]
    .filter(existsSync)
    .map((folder) =>
      filesIn(folder)
        .filter((file: string) => /\.(kt|java|swift|mm?|h)$/.test(file))
        .map((file: string) => readFileSync(file, 'utf8'))
        .join('\n'),
    );
}

/** Finds where a module of this name is defined; Expo's have their own way. */
export const moduleNamed = (name: string, isExpo: boolean) =>
  new RegExp(
    isExpo
      ? `(Name\\(|Name = )"${name}"`
      : `(= |return )"${name}"|(class|@implementation) ${name}\\b|_MODULE\\(${name}\\)|\\b(Native)?${name}\\w*Spec\\b`,
  );

/** Finds a function or a class of this name in it. */
export const memberNamed = (name: string, isExpo: boolean) =>
  new RegExp(isExpo ? `(Function(<\\w+>)?|Class)\\("?${name}\\b` : `\\b${name}\\b`);
