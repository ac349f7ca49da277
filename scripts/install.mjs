// Plain JavaScript: this runs on the machine's own Node, and installs the Node that runs everything else.
import { execSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

const stamp = 'node_modules/.installed';
const lockHash = () => createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');

if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== lockHash()) {
  console.log('Installing packages…');
  // `npm ci` would delete the Node that is running this script.
  const command = existsSync('node_modules') ? 'install' : 'ci';
  execSync(`npm ${command} --include=dev --loglevel=error`, { stdio: 'inherit' });
  writeFileSync(stamp, lockHash());
}
