import { addDays, format } from 'date-fns';

const from = (daysFromNow: number) => addDays(new Date(), daysFromNow);

/** Today, or another day, as "2024-03-05". */
export const day = (daysFromNow = 0) => format(from(daysFromNow), 'yyyy-MM-dd');

/** This moment, or that of another day, as "2024-03-05 14:07:09". */
export const moment = (daysFromNow = 0) => format(from(daysFromNow), 'yyyy-MM-dd HH:mm:ss');

/** This moment, or that of another day, as "20240305140709". */
export const stamp = (daysFromNow = 0) => format(from(daysFromNow), 'yyyyMMddHHmmss');
