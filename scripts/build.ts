// The production build, skipped when nothing that goes into it has changed.
import { createHash } from 'node:crypto';
import { existsSync, globSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { run } from './run.ts';

const stamp = 'dist/app/.built-from';
const inputs = globSync(['{src,public}/**', 'angular.json', 'tsconfig*.json', 'package-lock.json'])
  .filter((path) => statSync(path).isFile() && !path.endsWith('.spec.ts'))
  .sort();
const hash = inputs
  .reduce((sum, path) => sum.update(path).update(readFileSync(path)), createHash('sha256'))
  .digest('hex');

if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== hash) {
  run('ng build');
  writeFileSync(stamp, hash);
}
