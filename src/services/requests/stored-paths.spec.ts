import { expect, it } from 'vitest';
import { ADMIN_WORK_WRITES } from '../../../e2e/whole-app/admin-work-writes.ts';
import { ADMIN_WRITES } from '../../../e2e/whole-app/admin-writes.ts';
import { ID, WRITES } from '../../../e2e/whole-app/writes.ts';
import { storedPaths } from '../../testing/stored-paths';

const WITHOUT_ROW = [
  // If one of these is sent twice, the second record only replaces the first.
  'ADD_CUSTOMER',
  `api/projects/${ID}/quotation/bom`,
  `api/projects/${ID}/quotation/parameter`,
  // Nothing calls this path yet. It needs a row as soon as something does.
  'EDIT_CARPENTER',
];

it.each([
  ['the field app', WRITES],
  ['the administrator build', { ...ADMIN_WRITES, ...ADMIN_WORK_WRITES }],
] as const)(
  '%s has each path that stores something in a row of e2e/whole-app, which tries it on bad days',
  (build, writes) => {
    const tried = Object.values(writes).map(({ operation }) => operation.replace(/^[A-Z]+ /, ''));
    const isTried = (path: string) => tried.some((operation) => `/${path}`.endsWith(`/${operation}`));
    const paths = storedPaths(ID)[build];
    expect(
      paths.filter((path) => !isTried(path) && !WITHOUT_ROW.includes(path)),
      'Add a row for each of these paths, or say in WITHOUT_ROW why it needs none',
    ).toEqual([]);
  },
);
