import { readdirSync } from 'node:fs';
import { join, relative, resolve } from 'node:path';

/** The files below a folder by their paths. A request only picks from this list, and never becomes a path itself. */
export function folder(name: string) {
  const root = resolve(name);
  let files: Map<string, string> | undefined;
  const list = () => {
    const entries = readdirSync(root, { recursive: true, withFileTypes: true }).filter((entry) => entry.isFile());
    const paths = entries.map((entry) => join(entry.parentPath, entry.name));
    return new Map(paths.map((path) => [relative(root, path).replaceAll('\\', '/'), path]));
  };
  return (path: string) => (files ??= list()).get(path);
}

/** The files that sample records name. */
export const sampleFiles = folder(join(__dirname, '../files'));
