/** The plan of the house: who may import whom. A feature is any folder of src/ beside these. */
const feature = '^src/(?!app/|platform/|types/)([^/]+)/';
const tables = '^src/app/(routes|alongside|sheets/table)\\.tsx?$';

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
      'platform-stands-below',
      'src/platform/ knows nothing of the app above it.',
      '^src/platform/',
      '^src/(?!platform/|types/)',
    ),
    noImport(
      'app-names-no-feature',
      'Only the tables of screens, sheets and companions name features.',
      { path: '^src/app/', pathNot: tables },
      feature,
    ),
    noImport(
      'features-stand-apart',
      'A feature imports no other one but src/content/; what several share belongs to src/app/.',
      feature,
      { path: feature, pathNot: ['^src/content/', '^src/$1/'] },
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
