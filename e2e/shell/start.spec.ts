import { execFileSync } from 'node:child_process';
import { expect, test } from '@playwright/test';

// The tests find modules that Node alone doesn't: in what the back end shares with the app, imports end in ".ts".
test('the back end starts in Node alone', () => {
  const start = "await import('./backend/server.ts'); console.log('started'); process.exit()";
  const said = execFileSync(process.execPath, ['--input-type=module', '--eval', start], { env: {} });
  expect(String(said)).toContain('started');
});
