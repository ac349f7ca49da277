import { parseArgs } from 'node:util';
import { PASSWORD, seedUsers } from '../backend/seed/users.ts';

const { values } = parseArgs({
  options: { port: { type: 'string', default: process.env.PORT ?? '4200' }, admin: { type: 'boolean' } },
});

/** The options of the command line: `--port 8080` and `--admin`. */
export const startOptions = { port: Number(values.port), settings: values.admin ? { isAdminApp: 1 } : {} };

export function welcome(url: string): void {
  // The desks' managers assign by name.
  const users = seedUsers().map(
    ({ USERNAME, DESIGNATION, FIRST_NAME, LAST_NAME }) =>
      `    ${USERNAME}  ${DESIGNATION.padEnd(26)}  ${FIRST_NAME} ${LAST_NAME}`,
  );
  console.log(`
  In the browser   ${url}
  As on a phone    ${url}/phone

  Sign in with the password "${PASSWORD}" as:
${users.join('\n')}
`);
}
