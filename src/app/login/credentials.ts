import { environment } from '@services/settings/environment';

/** The text behind "Basic ". The services expect Latin-1, so only a text that has none falls back on UTF-8. */
export function basicCredentials(userId: string, password: string): string {
  const text = `${userId}@${environment.mailDomain}:${password}`;
  const isLatin1 = [...text].every((character) => character.charCodeAt(0) < 256);
  return btoa(isLatin1 ? text : String.fromCharCode(...new TextEncoder().encode(text)));
}
