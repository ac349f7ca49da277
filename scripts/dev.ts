import { spawn } from 'node:child_process';
import { startBackend } from '../backend/server.ts';
import { startOptions, welcome } from './welcome.ts';

const { port, settings } = startOptions;
const origin = `http://127.0.0.1:${port}`;
const backend = await startBackend({ settings, origin });
welcome(origin);

spawn(`ng serve --host 127.0.0.1 --port ${port}`, {
  shell: true,
  stdio: 'inherit',
  env: { ...process.env, BACKEND_URL: backend.url },
}).on('exit', (status) => process.exit(status ?? 0));
