/** @jest-environment node */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const root = join(__dirname, '../service');
const files = readdirSync(root, { recursive: true, encoding: 'utf8' })
  .filter((name) => name.endsWith('.ts'))
  .map((name) => join(root, name));

/** The service's files that a file loads; what it imports as types is gone by then. */
function loadedBy(file: string) {
  const imports = readFileSync(file, 'utf8').matchAll(/^(?:import|export) (?!type )([^;]*?) from '(\.[^']+)';/gm);
  return [...imports].flatMap(([, names, path]) => {
    const isLoaded = names
      .replace(/[{}\s]/g, ' ')
      .split(',')
      .some((name) => name.trim() && !/^ *type /.test(name));
    const target = join(file, '..', path);
    return files.filter((one) => isLoaded && [`${target}.ts`, join(target, 'index.ts')].includes(one));
  });
}

test('the service’s files load in no circle', () => {
  let left = files.map((file) => ({ file, loads: loadedBy(file) }));
  expect(left.flatMap(({ loads }) => loads).length).toBeGreaterThan(files.length);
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
  for (const file of files) expect(() => jest.isolateModules(() => require(file))).not.toThrow();
});
