import { byName, filled, type Kind, type Known, list, places, record } from '../../requests/reader';
import { type SiteHistoryBundle, siteFields, type SiteRecord } from './site-record';

export const site: Kind<SiteRecord> & Known = record(siteFields);

const part = byName(list(site));

/** It has a part for every stage, each at its position, so a history without any is no answer. */
export const siteHistory: Kind<SiteHistoryBundle> = {
  read: (value) => filled(part).read(value) && places(part, {}).read(value),
};
