import { HISTORY_STAGES } from './site-record';
/** The rows of one part, oldest first; nothing when it doesn't carry the stage. */
export function partRows(part, stage) {
    const steps = part?.[stage];
    return Array.isArray(steps) ? steps.filter((step) => !!step) : undefined;
}
export const historyRows = (history, stage) => partRows(history?.[HISTORY_STAGES.indexOf(stage)], stage) ?? [];
/** Whether one of the rows records one of these activities. */
export const hasStep = (steps, ...activities) => steps.some((step) => activities.includes(step.LAST_UPDATE_ACTIVITY ?? ''));
/** The parameters of `TaskHistoryPage`. The order-logging part is not handed on. */
export function historyParams(caller, site, history) {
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
