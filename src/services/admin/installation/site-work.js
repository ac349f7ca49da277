import { firstDayOfYear } from '../../values/dates';
/** These never hold a site back from its closure. */
const OPTIONAL_WORK = ['Appliance Installation', 'Miscellaneous Installation'];
/** The first day that may be entered for work on a site. */
export const earliestWorkDay = () => firstDayOfYear(-3);
export const workMasterQuery = ({ PROJECT_TYPE: TYPE_OF_SITE }) => ({
    ...{ ID: 0, POSITION_OF_WORK: 0, TYPE_OF_SITE },
    ...{ WORK_DONE: '', CREATED_BY: '' },
});
export const siteWorkQuery = ({ SITE_ID, PROJECT_TYPE: TYPE_OF_SITE }) => ({
    ...{ WORK_ID: 0, SITE_ID: Number(SITE_ID), POSITION_OF_WORK: 0, TYPE_OF_SITE },
    ...{ WORK_DONE: '', WORK_DATE: '', CREATED_BY: '', UPDATED_BY: '' },
});
/** The save form of `SiteWorkRecord`: works that were done on one day. */
export function siteWorkRecord(site, works, WORK_DATE, CREATED_BY) {
    const WORK_DONE_LIST = works.map(({ POSITION_OF_WORK, WORK_DONE }) => ({
        POSITION_OF_WORK,
        WORK_DONE,
        TYPE_OF_SITE: site.PROJECT_TYPE,
        WORK_DATE,
    }));
    return { SITE_ID: Number(site.SITE_ID), WORK_DONE_LIST, CREATED_BY };
}
/** The master in its order. Names pair letter for letter, and a recorded row that the master lacks is dropped. */
export function setWorkDetails(master, recorded) {
    return master.map((work) => {
        const done = recorded.find((row) => row.WORK_DONE === work.WORK_DONE);
        const { POSITION_OF_WORK, WORK_DONE } = done ?? work;
        return { POSITION_OF_WORK, WORK_DONE, WORK_DATE: done?.WORK_DATE, isDone: !!done };
    });
}
export const isMandatoryWorkPending = (work) => work.some(({ isDone, WORK_DONE }) => !isDone && !OPTIONAL_WORK.includes(WORK_DONE));
