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

/** Whether a user can own leads. Such a user sees only the own ones while "My Leads" is on. */
export const isDesigner = (user: User) => /^(ZOREZ_|OLD_ZAZA_)?DESIGNER$|^RM$/.test(user.DESIGNATION);

/** Finds the user by the id and the password in an `authorization` header. */
export function userOf(users: User[], authorization: string | null): User | undefined {
  const text = Buffer.from(authorization?.replace(/^Basic /, '') ?? '', 'base64').toString('latin1');
  const [, userId, password] = /^([^@]*)@[^:]*:(.*)$/s.exec(text) ?? [];
  return users.find((user) => user.USERNAME === userId && user.password === password);
}
