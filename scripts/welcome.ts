import { parseArgs } from 'node:util';
import { PASSWORD, seedUsers } from '../backend/seed/users.ts';

const { values } = parseArgs({
  options: { port: { type: 'string', default: process.env.PORT ?? '4200' }, admin: { type: 'boolean' } },
});

/** The options of the command line: `--port 8080` and `--admin`. */
export const startOptions = { port: Number(values.port), settings: values.admin ? { isAdminApp: 1 } : {} };

/** In the administrator build everybody counts as "ADMIN", but only a supervisor has carpenters. */
const ADMINISTRATORS = ['P1010  for all but the carpenters', 'P1002  for the carpenters'];

export function welcome(url: string): void {
  // The desks' managers assign by name.
  const people = seedUsers().map(
    ({ USERNAME, DESIGNATION, FIRST_NAME, LAST_NAME }) =>
      `${USERNAME}  ${DESIGNATION.padEnd(26)}  ${FIRST_NAME} ${LAST_NAME}`,
  );
  const users = (values.admin ? ADMINISTRATORS : people).map((line) => `    ${line}`);
  console.log(`
  In the browser   ${url}
  As on a phone    ${url}/phone

  Sign in with the password "${PASSWORD}" as:
${users.join('\n')}
`);
}
