// Without a name, all unit tests run in both time zones, and only those that fail show what they log. Those that are
// named run in one zone, which is quicker.
import { run } from './run.ts';

const given = process.argv.slice(2);
const isNamed = given.some((argument) => !argument.startsWith('-'));
run(['vitest run', isNamed ? '--project east' : '--silent=passed-only', ...given].join(' '));
