const naming = require('@expo/metro-config/build/serializer/computeChunkFilenames');

/**
 * The bundler puts whatever two screens share into one script, which every page fetches first: it
 * grows with each new screen. Here only what the first screens need stays in it; the rest travels
 * with each screen that uses it. (The app keeps the first copy of a module and passes over others.)
 */
const firstScreens = /src\/(shell\/MainStack|feed\/home\/Home)\.tsx$/;

const { precomputeChunkFilenames } = naming;
if (!precomputeChunkFilenames) {
  throw new Error('The bundler names its scripts elsewhere now: splitCommon.js must wrap that.');
}

naming.precomputeChunkFilenames = (options) => {
  const common = [...options.chunks].find(({ name }) => name === '/__common.js');
  if (common) split(common, options);
  const names = precomputeChunkFilenames(options);
  // Every page starts with the names of all scripts; a quarter of each hash tells versions apart as well.
  for (const [chunk, name] of names) {
    names.set(chunk, name.replace(/(-[0-9a-f]{8})[0-9a-f]{24}(?=\.js$)/, '$1'));
  }
  return names;
};

function split(common, { chunks, chunksByPath }) {
  const lazy = [...chunks].filter(({ isAsync, sealed }) => isAsync && !sealed);
  const first = lazy.filter(({ name }) => firstScreens.test(name));
  if (first.length !== 2) throw new Error('splitCommon.js no longer finds the first screens.');

  const shared = common.deps;
  const modules = common.graph.dependencies;
  const needs = (entries) => neededBy(entries, modules).filter((module) => shared.has(module));
  // What is fetched by itself and needed by others too has no script of its own: it is looked for here.
  const homeless = [...modules.values()]
    .flatMap(({ dependencies }) => [...dependencies.values()])
    .filter(
      ({ data, absolutePath }) => data.data.asyncType && chunksByPath.get(absolutePath) === common,
    )
    .map(({ absolutePath }) => modules.get(absolutePath));

  const firstNeeds = needs(first.flatMap(({ entries }) => [...entries]));
  common.deps = new Set([...firstNeeds, ...needs(homeless)]);
  const heavy = homeless.find((module) => !firstNeeds.includes(module));
  // Phones have everything from the start.
  if (heavy && !process.env.ROZIDER_PHONE) {
    throw new Error(
      `${heavy.path} is imported and fetched: every page would start with it. Let a file of its own be fetched.`,
    );
  }
  for (const { entries, deps } of lazy) {
    for (const module of needs(entries)) if (!common.deps.has(module)) deps.add(module);
  }
}

function neededBy(entries, modules) {
  const found = new Set(entries);
  for (const { dependencies } of found) {
    for (const { absolutePath, data } of dependencies.values()) {
      const module = !data.data.asyncType && modules.get(absolutePath);
      if (module) found.add(module);
    }
  }
  return [...found];
}
