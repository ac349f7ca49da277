import { type ReadinessSection, readinessSections } from '@services/admin/installation/readiness-forms';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { mergeAnswers } from '@services/records/installation/site-readiness';
import { prefilled } from '@services/records/leads/lead-form';
import { environment } from '@services/settings/environment';
import { convertCurrentDate } from '@services/values/dates';
import { textOf } from '@services/values/held';

/** The sentence above a section's questions. The first one is only advice: "No" is accepted there too. */
export function noteOf({ type, formQuestions }: ReadinessSection): string | undefined {
  if (type === 'MANDATORY_YES')
    return 'Below questions must be filled as "Yes", then only you can dispatch the materials';
  if (type === 'MANDATORY' && formQuestions.length)
    return 'Below questions must be answered with either "Yes" or "No"';
  return undefined;
}

/**
 * Adds a marker to answers that are kept on the device: a last section without questions, with the site's id
 * and with the form as it was `read` before somebody changed it. The marker stays in the form and is sent
 * with it, but without `read`.
 */
export const withMarker = (
  sections: ReadinessSection[],
  { SITE_ID }: SiteRecord,
  read: ReadinessSection[],
): ReadinessSection[] => [...sections, Object.assign({ formQuestions: [], SITE_ID }, { read })];

/** The answers that were kept for a visit to the evidence, unless they are damaged or another site's. */
export function keptForm(stored: string | null, { SITE_ID }: SiteRecord) {
  try {
    const kept = JSON.parse(stored ?? '[]') as { read?: unknown }[];
    const { read, ...marker } = kept.pop() ?? {};
    const sections = readinessSections.read([...kept, marker]);
    if (!sections?.some((section) => section.SITE_ID === SITE_ID)) return undefined;
    return { sections, read: readinessSections.read(read) ?? [] };
  } catch {
    return undefined;
  }
}

export const ANSWERS = prefilled(
  (stored?: ReadinessSection[]) => stored ?? [],
  (typed, start, now) =>
    mergeAnswers({ FORM_OPTIONS: typed }, { FORM_OPTIONS: start }, { FORM_OPTIONS: now }).FORM_OPTIONS,
);

/** The body that stores the form, a `SiteReadinessRecord`. */
export const readinessRecord = (site: SiteRecord, FORM_OPTIONS: ReadinessSection[], PCODE: string) => ({
  APP_ID: environment.APP_NAME,
  CREATION_DATE: convertCurrentDate(),
  APP_VERSION: environment.APP_VERSION,
  SITE_ID: site.SITE_ID,
  CUST_ID: site.CUST_ID,
  AGENT_CODE: site.AGENT_CODE,
  PCODE,
  PROJECT_TYPE: textOf(site.PROJECT_TYPE).toUpperCase(),
  FORM_OPTIONS,
});
