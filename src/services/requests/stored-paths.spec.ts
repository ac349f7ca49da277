import { expect, it } from 'vitest';
import { ADMIN_WORK_WRITES } from '../../../e2e/whole-app/admin-work-writes.ts';
import { ADMIN_WRITES } from '../../../e2e/whole-app/admin-writes.ts';
import { ID, WRITES } from '../../../e2e/whole-app/writes.ts';
import { ApiEndpoints } from './api-endpoints';
import { LoginApiProvider } from './older/login-api.provider';
import { CreateCustomerProvider, UpdateSiteProvider } from './older/small-providers';
import { WritePath } from './write-path';

const WITHOUT_ROW = [
  // A second one only takes the place of the first.
  ...['ADD_CUSTOMER', `api/projects/${ID}/quotation/bom`, `api/projects/${ID}/quotation/parameter`],
  // Nobody calls it yet. Whoever does gives it a row.
  'EDIT_CARPENTER',
];

const fieldApp = Object.values(ApiEndpoints).map((path: unknown) =>
  typeof path === 'function' ? (path as (...values: string[]) => unknown)(ID, 'unlock') : path,
);
const adminBuild = [new LoginApiProvider(), new CreateCustomerProvider(), new UpdateSiteProvider()].flatMap(
  (provider) => Object.values(provider).map((operation: { path?: unknown }) => operation.path),
);

const storing = (paths: unknown[]) =>
  paths.filter((path) => path instanceof WritePath).map(({ path }) => path);

it.each([
  ['the field app', storing(fieldApp), WRITES],
  ['the administrator build', storing(adminBuild), { ...ADMIN_WRITES, ...ADMIN_WORK_WRITES }],
])(
  '%s has each path that stores something in a row of e2e/whole-app, which tries it on bad days',
  (_, paths, writes) => {
    const tried = Object.values(writes).map(({ operation }) => operation.replace(/^[A-Z]+ /, ''));
    const isTried = (path: string) => tried.some((operation) => `/${path}`.endsWith(`/${operation}`));
    expect(paths.filter((path) => !isTried(path) && !WITHOUT_ROW.includes(path))).toEqual([]);
  },
);
