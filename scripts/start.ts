import './build.ts';
import { startBackend } from '../backend/server.ts';
import { startOptions, welcome } from './welcome.ts';

const { url } = await startBackend(startOptions);
welcome(url);
