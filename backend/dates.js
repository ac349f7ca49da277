import { addDays, format } from 'date-fns';
const from = (daysFromNow) => addDays(new Date(), daysFromNow);
/** "2024-03-05" */
export const day = (daysFromNow = 0) => format(from(daysFromNow), 'yyyy-MM-dd');
/** "2024-03-05 14:07:09" */
export const moment = (daysFromNow = 0) => format(from(daysFromNow), 'yyyy-MM-dd HH:mm:ss');
/** "20240305140709" */
export const stamp = (daysFromNow = 0) => format(from(daysFromNow), 'yyyyMMddHHmmss');
