// Without a name, all unit tests run in both time zones. Those that are named run in one, which is quicker.
import { run } from './run.ts';

const given = process.argv.slice(2);
const isNamed = given.some((argument) => !argument.startsWith('-'));
run(['vitest run', ...(isNamed ? ['--project east'] : []), ...given].join(' '));
