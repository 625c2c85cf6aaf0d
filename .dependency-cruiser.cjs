/**
 * The plan of the house: who may import whom, also for types alone.
 *
 *   shell → features → content → shared → platform
 *
 * A feature is any folder of src/ that is named here nowhere. In `shared` each folder stands on those
 * before it.
 */
const shared = [
  'basics',
  'net',
  'state',
  'words',
  'open',
  'ui',
  'ask',
  'ads',
  'lists',
  'people',
  'media',
  'chat',
  'stack',
];
const feature = '^src/(?!shell/|content/|shared/|platform/|types/)([^/]+)/';

const noImport = (name, comment, from, to) => ({
  name,
  comment,
  severity: 'error',
  from: typeof from === 'string' ? { path: from } : from,
  to: typeof to === 'string' ? { path: to } : to,
});

module.exports = {
  forbidden: [
    noImport(
      'no-circles',
      'These files import each other in a circle: move what they share to a file of its own.',
      {},
      { circular: true, viaOnly: { dependencyTypesNot: ['type-only', 'dynamic-import'] } },
    ),
    noImport(
      'platform-stands-lowest',
      'src/platform/ knows nothing of the app above it.',
      '^src/platform/',
      '^src/(?!platform/|types/)',
    ),
    noImport(
      'shared-names-no-feature',
      'What features are made of knows none of them.',
      '^src/shared/',
      '^src/(?!shared/|platform/|types/)',
    ),
    ...shared.map((folder, place) =>
      noImport(
        `shared-${folder}-stands-on-those-before-it`,
        `The order inside src/shared/ is: ${shared.join(', ')}.`,
        `^src/shared/${folder}/`,
        `^src/shared/(${shared.slice(place + 1).join('|') || 'nothing'})/`,
      ),
    ),
    noImport(
      'content-stands-below-the-features',
      'The cards of contents stand in many features, and know none.',
      '^src/content/',
      '^src/(?!content/|shared/|platform/|types/)',
    ),
    noImport(
      'features-stand-apart',
      'A feature imports no other one but src/content/; what several share belongs to src/shared/.',
      feature,
      { path: '^src/', pathNot: '^src/(content|shared|platform|types|$1)/' },
    ),
    noImport(
      'features-of-the-service-stand-apart',
      'What several features of the service need belongs to its records/, or to staff/.',
      { path: '^service/', pathNot: '^service/(server|features/table|.*[.]test)[.]ts$' },
      '^service/features/',
    ),
    noImport(
      'app-and-service-share-types-alone',
      'The app and the local service meet on the network, not in the code.',
      '^(src|service)/',
      { path: '^(src|service)/', pathNot: '^$1/', dependencyTypesNot: ['type-only'] },
    ),
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    cache: { folder: '.cache/imports', strategy: 'content' },
  },
};
