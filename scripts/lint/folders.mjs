/*
 * A lint rule that keeps imports pointing downwards. For each import or re-export it turns both
 * ends into paths below `src/`, compares their places in the ordered lists here, and reports the
 * first rule that is broken. The order of the tests in `complaint` matters: exceptions return null
 * before the general rules that would refuse them.
 */
import path from 'node:path';

// Imports point one way, from the top of this list to its end.
const LAYERS = ['navigation', 'features', 'screens', 'components', 'state', 'api', 'texts', 'lib', 'platform'];
/** Within these, subjects import only those named before them; files beside the folders belong to nobody. */
const SUBJECTS = {
  lib: [
    'constants',
    'records',
    'tools',
    'device',
    'built',
    'reports',
    'rules',
    'dates',
    'backend',
    'dialogs',
    'places',
    'photos',
  ],
  state: ['app', 'payments', 'booking', 'session', 'tasks', 'outside'],
};
const SHARED_WITH_BACKEND = ['lib/records', 'lib/constants'];

/** Path below `src/` of what a file imports, or null for packages. */
const target = (file, source) => {
  if (source.startsWith('@/')) return source.slice(2);
  if (!source.startsWith('.')) return null;
  return path.relative(sourceFolder(file), path.resolve(path.dirname(file), source));
};
/**
 * Keeps the slash at the end: /a/src/lib/x.ts gives /a/src/.
 */
const sourceFolder = (file) => file.slice(0, file.lastIndexOf('/src/') + 5);
/**
 * The ending is cut for files that lie directly in `src/`. An unlisted name gives -1 and is not
 * ranked.
 */
const layerOf = (inner) => LAYERS.indexOf(inner.split('/')[0].replace(/\.tsx?$/, ''));

function complaint(file, source, isType) {
  if (!file.includes('/src/')) return null;
  const own = path.relative(sourceFolder(file), file);
  const other = target(file, source);
  const shared = SHARED_WITH_BACKEND.find((folder) => own.startsWith(`${folder}/`));
  // Comes before the test for packages, since for these folders a package other than zod is
  // refused as well.
  if (shared && (other === null ? source !== 'zod' : !SHARED_WITH_BACKEND.some((folder) => other.startsWith(folder)))) {
    return `${shared} is read by the local backend too: it imports only itself and zod.`;
  }
  if (other === null) return null;
  // Texts type the keys that lib reads, and lib loads them.
  const pair = [own, other].map((inner) => inner.split('/')[0]);
  if (pair.includes('texts') && pair.includes('lib')) return null;
  // Records are shapes: what one layer says to the outside, all may read.
  if (isType && other.startsWith('lib/records/')) return null;
  // A smaller index is a higher layer: lib (7) importing state (4) is refused, state importing lib
  // passes.
  if (layerOf(other) >= 0 && layerOf(own) >= 0 && layerOf(other) < layerOf(own)) {
    return `${pair[0]} must not import ${pair[1]}: a lower layer reaches an upper one through lib/dialogs/holders.ts.`;
  }
  const subjects = pair[0] === pair[1] && SUBJECTS[pair[0]];
  if (subjects && !isTest(own)) {
    const [mine, theirs] = [own, other].map((inner) => inner.split('/')[1]);
    // Only a listed importer is held to the order: lib/tools (2) may not import lib/dates (7). An
    // unlisted target gives -1 and passes.
    if (subjects.includes(mine) && subjects.indexOf(theirs) > subjects.indexOf(mine)) {
      return `${pair[0]}/${mine} must not import ${pair[0]}/${theirs}, which comes after it (scripts/lint/folders.mjs).`;
    }
  }
  if (pair[0] === 'screens' && pair[1] === 'screens' && own.split('/')[1] !== other.split('/')[1]) {
    return `A screen folder keeps its insides: move what both need down to components, state or lib.`;
  }
  // Type imports returned above, so what arrives here would bring the schemas' code into the app.
  if (!isType && other.startsWith('lib/records')) return 'The app takes the types of records only: use import type.';
  return null;
}

const direction = {
  create(context) {
    const check = (node) => {
      const source = node.source?.value;
      if (typeof source !== 'string') return;
      // Tests and the records themselves count as type importers, which lets them load the values
      // of records.
      const isType = node.importKind === 'type' || node.exportKind === 'type' || complaintIsInRecords(context.filename);
      const message = complaint(context.filename, source, isType);
      if (message) context.report({ node, message });
    };
    return {
      ImportDeclaration: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
      ImportExpression: check,
    };
  },
};
const isTest = (file) => /\.test\.tsx?$/.test(file);
const complaintIsInRecords = (file) => file.includes('/src/lib/records/') || isTest(file);

export default { meta: { name: 'folders' }, rules: { direction } };
