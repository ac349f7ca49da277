import { environment } from '@services/settings/environment';
import { toBase64 } from '@services/values/texts';

/** Gives the text that follows "Basic " in the authorization header. */
export function basicCredentials(userId: string, password: string): string {
  return toBase64(`${userId}@${environment.mailDomain}:${password}`);
}
