// The production build, skipped when nothing that goes into it has changed.
import { createHash } from 'node:crypto';
import { existsSync, globSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';
import { run } from './run.ts';

/**
 * The limit for all that is loaded before the sign-in can be used, compressed. The builder's own budgets
 * count uncompressed sizes.
 */
const MOST_KILOBYTES = 165;

/** The kilobytes, compressed, of the page and of the scripts and styles that it names. */
function firstLoad(): number {
  const params = { [constants.BROTLI_PARAM_QUALITY]: 9 };
  const files = globSync('dist/app/browser/*.{html,js,css}');
  const page = readFileSync('dist/app/browser/index.html', 'utf8');
  const loaded = files.filter((path) => path.endsWith('index.html') || page.includes(basename(path)));
  return loaded.reduce(
    (sum, path) => sum + brotliCompressSync(readFileSync(path), { params }).length / 1000,
    0,
  );
}

const stamp = 'dist/app/.built-from';
const inputs = globSync(['{src,public}/**', 'angular.json', 'tsconfig*.json', 'package-lock.json'])
  .filter((path) => statSync(path).isFile() && !path.endsWith('.spec.ts'))
  .sort();
const hash = inputs
  .reduce((sum, path) => sum.update(path).update(readFileSync(path)), createHash('sha256'))
  .digest('hex');

if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== hash) {
  run('ng build');
  const kilobytes = Math.ceil(firstLoad());
  if (kilobytes > MOST_KILOBYTES) {
    console.error(`The first load has grown to ${kilobytes} KB, compressed; ${MOST_KILOBYTES} are allowed.`);
    console.error('`npx ng build --stats-json` tells what it consists of.');
    process.exit(1);
  }
  writeFileSync(stamp, hash);
}
