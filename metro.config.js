const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The bundler writes the settings into the app, and would take the former ones from its cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

// `npm run bench` measures the app against pages that stand in its place.
if (process.env.ROZIDER_BENCH) {
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(
      context,
      name === './src/app/App' ? './scripts/bench/App' : name,
      platform,
    );
}

module.exports = config;
