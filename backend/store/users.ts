export interface User {
  USERNAME: string;
  password: string;
  FIRST_NAME: string;
  LAST_NAME: string;
  DESIGNATION: string;
  /** The dealer codes that the user may act for; "All" stands for all the others. */
  dealers: string[];
}

export const nameOf = (user: User) => `${user.FIRST_NAME} ${user.LAST_NAME}`;

/** Those who own leads, and see their own while "My Leads" is on. */
export const isDesigner = (user: User) => /^(ZOREZ_|OLD_ZAZA_)?DESIGNER$|^RM$/.test(user.DESIGNATION);

/** The user whose id and password stand behind "Basic ". */
export function userOf(users: User[], authorization: string | null): User | undefined {
  const text = Buffer.from(authorization?.replace(/^Basic /, '') ?? '', 'base64').toString('latin1');
  const [, userId, password] = /^([^@]*)@[^:]*:(.*)$/s.exec(text) ?? [];
  return users.find((user) => user.USERNAME === userId && user.password === password);
}
