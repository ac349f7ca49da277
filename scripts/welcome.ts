import { parseArgs } from 'node:util';
import { PASSWORD, seedUsers } from '../backend/seed/users.ts';

const { values } = parseArgs({
  options: { port: { type: 'string', default: process.env.PORT ?? '4200' }, admin: { type: 'boolean' } },
});

/** What was asked for on the command line: `--port 8080`, `--admin`. */
export const startOptions = { port: Number(values.port), settings: values.admin ? { isAdminApp: 1 } : {} };

export function welcome(url: string): void {
  const users = seedUsers().map((user) => `    ${user.USERNAME}  ${user.DESIGNATION}`);
  console.log(`
  In the browser   ${url}
  As on a phone    ${url}/phone

  Sign in with the password "${PASSWORD}" as:
${users.join('\n')}
`);
}
