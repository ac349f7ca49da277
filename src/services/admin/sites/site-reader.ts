import { anyDay } from '../../requests/day-reader';
import {
  amount,
  byName,
  filled,
  type Kind,
  type Known,
  list,
  optional,
  places,
  record,
  text,
} from '../../requests/reader';
import { SHOWN_DATES, SITE_DATES, SITE_TEXTS, type SiteHistoryBundle, type SiteRecord } from './site-record';

const each = <Name extends string>(kind: Kind<string>, names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, optional(kind)])) as Record<
    Name,
    ReturnType<typeof optional<string>>
  >;
const texts = <Name extends string>(...names: Name[]) => each(text, names);
const days = <Name extends string>(...names: Name[]) => each(anyDay, names);

export const site: Kind<SiteRecord> & Known = record({
  SITE_ID: text,
  ...texts(...SITE_TEXTS, 'COLOR_CODE', 'CARPENTER_NAME', 'DESIGNER_NAME'),
  // Some are written for display, so any text is kept.
  ...days(...SITE_DATES, ...SHOWN_DATES, 'VISIT_DATE'),
  TOTAL_SITE_VALUE: optional(amount),
  BOOKING_AMOUNT: optional(amount),
  INSTALLATION_AMOUNT: optional(amount),
  MONEY_RECEIVED: optional(amount),
  ADVANCE_AMOUNT_RECEIVED: optional(amount),
  SUPERVISIOR_VISIT_DONE: optional(list(record(texts('NAME', 'VISIT_DATE', 'VISIT_DATE_FROM')))),
});

const part = byName(list(site));

/** It has a part for every stage, each at its position, so a history without any is no answer. */
export const siteHistory: Kind<SiteHistoryBundle> = {
  read: (value) => filled(part).read(value) && places(part, {}).read(value),
};
