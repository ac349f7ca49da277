import { byName, filled, type Kind, type Known, list, places, record } from '../../requests/reader';
import { type SiteHistoryBundle, siteFields, type SiteRecord } from './site-record';

export const site: Kind<SiteRecord> & Known = record(siteFields);

const part = byName(list(site));

/** A history has a part for each stage, at its own position. So one without any part is no answer. */
export const siteHistory: Kind<SiteHistoryBundle> = {
  read: (value) => filled(part).read(value) && places(part, {}).read(value),
};
