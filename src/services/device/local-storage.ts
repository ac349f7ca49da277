// The web view's own storage. The app keeps a single key there.
type LocalKey = 'USER_INFO';

export const storeInLocalStorage = (key: LocalKey, value: string) => localStorage.setItem(key, value);
export const getFromLocalStorage = (key: LocalKey) => localStorage.getItem(key);
export const removeFromLocalStorage = (key: LocalKey) => localStorage.removeItem(key);
export const clearNativeStorage = () => localStorage.clear();
