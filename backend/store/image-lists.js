import { table } from "./store.js";
/** One list for each site and event type, whoever reads or writes it. */
const lists = table(() => new Map());
/** `stray` damages the list: it is read back behind the JSON text until the next write. */
export function writeImageList(store, siteId, eventType, IMAGE_DATA, stray = '') {
    lists(store).set(`${siteId} ${eventType}`, { IMAGE_DATA, stray });
}
export function readImageList(store, siteId, eventType) {
    return lists(store).get(`${siteId} ${eventType}`)?.IMAGE_DATA ?? [];
}
export function imageListText(store, siteId, eventType) {
    const list = lists(store).get(`${siteId} ${eventType}`);
    return list ? JSON.stringify({ IMAGE_DATA: list.IMAGE_DATA }) + list.stray : '';
}
