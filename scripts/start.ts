import './build.ts';
import { startBackend } from '../backend/server.ts';
import { startOptions, welcome } from './welcome.ts';

const { url } = await startBackend(startOptions).catch(() => {
  console.log(`\nPort ${startOptions.port} can't be had, so another one is taken.`);
  return startBackend({ ...startOptions, port: 0 });
});
welcome(url);
