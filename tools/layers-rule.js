import { posix } from 'node:path';

/**
 * The layers of `src`, from the top: a file imports from its own and from those below, types too. The longest
 * entry that fits a file holds, so a new folder of `util` is an upper one until it is named at the bottom.
 */
const LAYERS = {
  workbench: ['workbench'],
  app: ['app', 'main'],
  pages: ['pages'],
  dialogs: ['modals', 'popover'],
  components: ['components', 'directives', 'pipes'],
  'upper util': ['util'],
  // With them, what is derived from a domain's records: providers and pages both call it.
  providers: ['providers', 'util/*/*-utils'],
  'http-service': ['http-service'],
  bottom: [
    'config',
    'Enums',
    'icons',
    'interfaces',
    'providers/storage',
    'theme',
    'util/dates',
    'util/device',
    'util/events',
    'util/filters/filter-item',
    'util/markup',
    'util/platform',
    'util/wait',
  ],
};

/** Packages that only some places import. */
const KEPT_PACKAGES = [
  {
    packages: /^@capacitor\/core$/,
    places: ['util/device', 'util/platform'],
    message: 'Ask PlatformService, or an adapter in util/device.',
  },
  {
    packages: /capacitor(?!\/core$)|cordova/,
    places: ['util/device'],
    message: 'A plugin is imported only by its adapter in util/device.',
  },
  {
    packages: /^@ionic\/angular\/.+-controller$/,
    places: ['util', 'app/kit'],
    message: 'Overlays are opened by the services in util, which also close them when the session ends.',
  },
];

const liesIn = (file, place) => new RegExp(`^${place.replaceAll('*', '[^/]*')}(/|$)`).test(file);

function layerOf(file) {
  return Object.entries(LAYERS)
    .flatMap(([name, places], depth) => places.map((place) => ({ name, depth, place })))
    .filter(({ place }) => liesIn(file, place))
    .sort((one, other) => other.place.length - one.place.length)[0];
}

/** Why `file` must not import `target`. Both are paths below `src`, without an extension. */
function objectionToFile(file, target) {
  const [own, other] = [layerOf(file), layerOf(target)];
  if (!own) return 'This folder is in no layer: see tools/layers-rule.js.';
  if (other?.depth < own.depth)
    return `The layer "${own.name}" lies below "${other.name}": move down what both need.`;
  const isForeignPage =
    own.name === 'pages' && other?.name === 'pages' && file.split('/')[1] !== target.split('/')[1];
  return isForeignPage
    ? "No domain imports another's pages: open them by name, or move down what both need."
    : undefined;
}

function objectionTo(file, source) {
  if (source.startsWith('@/')) return objectionToFile(file, source.slice('@/'.length));
  if (source.startsWith('.')) return objectionToFile(file, posix.join(file, '..', source));
  return KEPT_PACKAGES.find(
    ({ packages, places }) => packages.test(source) && !places.some((place) => liesIn(file, place)),
  )?.message;
}

/** Holds the two tables. ESLint's `no-restricted-imports` would see neither `import()` nor where "../" leads. */
export const layersRule = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const file = context.physicalFilename.replaceAll('\\', '/').replace(/^.*\/src\/|\.ts$/g, '');
    return {
      'ImportDeclaration, ImportExpression, TSImportType, ExportNamedDeclaration, ExportAllDeclaration'({
        source,
      }) {
        const message = typeof source?.value === 'string' && objectionTo(file, source.value);
        if (message) context.report({ node: source, message });
      },
    };
  },
};
