import { spawnSync } from 'node:child_process';

/** Runs a command, shows its output, and ends this script if the command fails. */
export function run(command: string): void {
  const { status } = spawnSync(command, { shell: true, stdio: 'inherit' });
  if (status !== 0) {
    console.error(`Failed: ${command}`);
    process.exit(status ?? 1);
  }
}
