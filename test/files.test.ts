/** @jest-environment node */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const root = join(__dirname, '..');
const filesIn = (folder: string) =>
  readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
    .filter((name) => /\.tsx?$/.test(name))
    .map((name) => join(root, folder, name));

const service = filesIn('service');
const files = [...service, ...filesIn('src')];
/**
 * A path in an import leaves the ending out, so it is tried with each of these. `./dates` may mean
 * dates.ts, dates.web.ts or dates/index.ts, and those that exist all count as loaded.
 */
const endings = ['.ts', '.tsx', '.web.ts', '.web.tsx', '/index.ts'];

/** The files that a file loads with itself; what it imports as types is gone by then. */
function loadedBy(file: string) {
  const imports = readFileSync(file, 'utf8').matchAll(/^(?:import|export) (?!type )([^;]*?) from '(\.[^']+)';/gm);
  return [...imports].flatMap(([, names, path]) => {
    // `{ type A, b }` still loads its file because of b, while `{ type A }` loads nothing. The
    // trim drops the empty name after a trailing comma.
    const isLoaded = names
      .replace(/[{}\s]/g, ' ')
      .split(',')
      .some((name) => name.trim() && !/^ *type /.test(name));
    const targets = endings.map((ending) => join(file, '..', path) + ending);
    return files.filter((one) => isLoaded && targets.includes(one));
  });
}

test('no files load each other in a circle', () => {
  let left = files.map((file) => ({ file, loads: loadedBy(file) }));
  // Guards the search itself: had the pattern found no imports, the check for circles below would
  // pass and prove nothing.
  expect(left.flatMap(({ loads }) => loads).length).toBeGreaterThan(files.length);
  // With A and B loading each other and C loading A, the first round drops C, the second drops
  // nobody, and A and B remain.
  for (let size = Infinity; left.length < size;) {
    size = left.length;
    // Who loads nothing that is left, or is loaded by nobody left, stands in no circle.
    const loaded = new Set(left.flatMap(({ loads }) => loads));
    const names = left.map(({ file }) => file);
    left = left.filter(({ file, loads }) => loaded.has(file) && loads.some((one) => names.includes(one)));
  }
  expect(left.map(({ file }) => file)).toEqual([]);
});

test('each of the service’s files loads alone', () => {
  for (const file of service) expect(() => jest.isolateModules(() => require(file))).not.toThrow();
});

test('what the service loads of the app needs no React Native', () => {
  const reached = new Set(service);
  // A Set also hands out members added while it is being walked, so this follows imports to any
  // depth and still ends.
  for (const file of reached) for (const one of loadedBy(file)) reached.add(one);
  const kit = join(root, 'src/common/index.ts');
  expect([...reached].filter((file) => loadedBy(file).includes(kit))).toEqual([]);
});
