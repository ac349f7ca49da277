export const nameOf = (user) => `${user.FIRST_NAME} ${user.LAST_NAME}`;
/** Those who own leads, and see their own while "My Leads" is on. */
export const isDesigner = (user) => /^(ZOREZ_|OLD_ZAZA_)?DESIGNER$|^RM$/.test(user.DESIGNATION);
/** The user whose id and password stand behind "Basic ". */
export function userOf(users, authorization) {
    const text = Buffer.from(authorization?.replace(/^Basic /, '') ?? '', 'base64').toString('latin1');
    const [, userId, password] = /^([^@]*)@[^:]*:(.*)$/s.exec(text) ?? [];
    return users.find((user) => user.USERNAME === userId && user.password === password);
}
