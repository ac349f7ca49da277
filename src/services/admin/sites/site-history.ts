import { HISTORY_STAGES, type HistoryStage, type SiteHistoryBundle, type SiteRecord } from './site-record';

/** The part of a site's history that belongs to one stage. */
export type HistoryPart = SiteHistoryBundle[number];

/** The rows of one part, oldest first. Gives nothing if the part has no list for this stage. */
export function partRows(part: HistoryPart | undefined, stage: HistoryStage): SiteRecord[] | undefined {
  const steps = part?.[stage];
  return Array.isArray(steps) ? steps.filter((step) => !!step) : undefined;
}

export const historyRows = (history: SiteHistoryBundle | undefined, stage: HistoryStage): SiteRecord[] =>
  partRows(history?.[HISTORY_STAGES.indexOf(stage)], stage) ?? [];

/** The rows that record one of these activities. */
export const stepsNamed = (steps: readonly SiteRecord[], ...activities: string[]) =>
  steps.filter((step) => activities.includes(step.LAST_UPDATE_ACTIVITY ?? ''));

export const hasStep = (steps: readonly SiteRecord[], ...activities: string[]) =>
  stepsNamed(steps, ...activities).length > 0;

/** The parameters of `TaskHistoryPage`. The order-logging part is not handed on. */
export function historyParams(caller: string, site: SiteRecord, history: SiteHistoryBundle) {
  const [param2, param3, param4, param5, , param7, param8, param9, param10, param11] = history;
  return {
    param1: caller,
    param2,
    param3,
    param4,
    param5,
    param6: site,
    param7,
    param8,
    param9,
    param10,
    param11,
  };
}
