import type { SiteRecord } from './records';

/** The stages of a site's history, in the order of the service's reply. */
export const HISTORY_STAGES = [
  'LEAD_CREATION',
  'SITE_VISIT',
  'DESIGN',
  'BOOK_KITCHEN',
  'ORDER_LOGGING',
  'MANUFACTURE',
  'DISPATCH',
  'INSTALLATION',
  'SITE_CLOSURE',
  'COMPLAINTS',
] as const;

export type HistoryStage = (typeof HISTORY_STAGES)[number];

/** One stage's share of the history. Its one member lists the site as it stood after each step, oldest first. */
export type HistoryPart = Partial<Record<HistoryStage, SiteRecord[]>>;

/** The `USER_DATA` of "SITE_HISTORY", which is read by position. */
export type SiteHistoryBundle = readonly (HistoryPart | undefined)[];

/** Makes a reply harmless: what is no list counts as absent, and what is no row is dropped. */
export function readHistory(data: unknown): SiteHistoryBundle {
  const parts = Array.isArray(data) ? (data as (HistoryPart | null)[]) : [];
  return HISTORY_STAGES.map((stage, position) => {
    const steps = parts[position]?.[stage];
    return Array.isArray(steps) ? { [stage]: steps.filter((step) => !!step) } : {};
  });
}

export const historyPart = (history: SiteHistoryBundle | undefined, stage: HistoryStage) =>
  history?.[HISTORY_STAGES.indexOf(stage)];

export const historyRows = (history: SiteHistoryBundle | undefined, stage: HistoryStage): SiteRecord[] =>
  historyPart(history, stage)?.[stage] ?? [];

/** Whether one of the rows records one of these activities. */
export const hasStep = (steps: readonly SiteRecord[], ...activities: string[]) =>
  steps.some((step) => activities.includes(step.LAST_UPDATE_ACTIVITY ?? ''));

/** The parameters of `TaskHistoryPage`. The order-logging part is not handed on. */
export function historyParams(caller: string, site: SiteRecord, history: SiteHistoryBundle) {
  return {
    param1: caller,
    param2: history[0],
    param3: history[1],
    param4: history[2],
    param5: history[3],
    param6: site,
    param7: history[5],
    param8: history[6],
    param9: history[7],
    param10: history[8],
    param11: history[9],
  };
}
