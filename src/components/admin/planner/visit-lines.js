import { shownDay } from '@services/values/dates';
/** "14:30:00" gives "2:30:00 PM"; what is no time of day comes back as it is. */
export function tConvert(time) {
    const [, hours, rest] = /^([01]\d|2[0-3])((?::[0-5]\d){1,2})$/.exec(time) ?? [];
    return hours ? `${Number(hours) % 12 || 12}${rest} ${Number(hours) < 12 ? 'AM' : 'PM'}` : time;
}
export const VISIT_LINES = {
    day: ['Date', (visit) => shownDay(visit.VISIT_DATE_FROM)],
    days: ['Date', (visit) => `${shownDay(visit.VISIT_DATE_FROM)} - ${shownDay(visit.VISIT_DATE_TO)}`],
    time: ['Time', (visit) => `${tConvert(visit.VISIT_TIME_FROM)} - ${tConvert(visit.VISIT_TIME_TO)}`],
    address: ['Address', (visit) => visit.ADDRESS],
};
