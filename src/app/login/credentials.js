import { environment } from '@services/settings/environment';
import { toBase64 } from '@services/values/texts';
/** The text behind "Basic ". */
export function basicCredentials(userId, password) {
    return toBase64(`${userId}@${environment.mailDomain}:${password}`);
}
