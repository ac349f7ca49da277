// All unit tests run in both time zones, and those that are named in one, which is quicker.
import { run } from './run.ts';

const named = process.argv.slice(2);
run(['vitest run', ...(named.length ? ['--project east', ...named] : [])].join(' '));
