// Dates go wrong in different ways west and east of Greenwich, so the unit tests run on both sides.
import { run } from './run.ts';

for (const TZ of ['Asia/Kolkata', 'America/Los_Angeles']) {
  console.log(`Unit tests in ${TZ}`);
  run(['ng test', ...process.argv.slice(2)].join(' '), { TZ });
}
