import { ApiEndpoints } from '@services/requests/api-endpoints';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { CreateCustomerProvider, UpdateSiteProvider } from '@services/requests/older/small-providers';
import { WritePath } from '@services/requests/write-path';

const fieldApp = (id: string) =>
  Object.values(ApiEndpoints).map((path: unknown) =>
    typeof path === 'function' ? (path as (...values: string[]) => unknown)(id, 'unlock') : path,
  );
const adminBuild = () =>
  [new LoginApiProvider(), new CreateCustomerProvider(), new UpdateSiteProvider()].flatMap((provider) =>
    Object.values(provider).map((operation: { path?: unknown }) => operation.path),
  );

const storing = (paths: unknown[]) =>
  paths.filter((path) => path instanceof WritePath).map(({ path }) => path);

/** Each path that stores something, for the lead or design of that `id`. */
export const storedPaths = (id: string) => ({
  'the field app': storing(fieldApp(id)),
  'the administrator build': storing(adminBuild()),
});
