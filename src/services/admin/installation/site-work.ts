import type { SiteWorkItem } from '../../records/installation/site-work';
import { firstDayOfYear } from '../../values/dates';
import type { SiteRecord } from '../sites/site-record';

/** One work of the master. Once it is done, it has the position and the day that were recorded. */
export interface WorkRow extends SiteWorkItem {
  isDone: boolean;
}

/** Work that needn't be done before a site moves on to its closure. */
const OPTIONAL_WORK = ['Appliance Installation', 'Miscellaneous Installation'];

/** The first day that may be entered for work on a site. */
export const earliestWorkDay = () => firstDayOfYear(-3);

export const workMasterQuery = ({ PROJECT_TYPE: TYPE_OF_SITE }: SiteRecord) => ({
  ID: 0,
  POSITION_OF_WORK: 0,
  TYPE_OF_SITE,
  WORK_DONE: '',
  CREATED_BY: '',
});

export const siteWorkQuery = ({ SITE_ID, PROJECT_TYPE: TYPE_OF_SITE }: SiteRecord) => ({
  WORK_ID: 0,
  SITE_ID: Number(SITE_ID),
  POSITION_OF_WORK: 0,
  TYPE_OF_SITE,
  WORK_DONE: '',
  WORK_DATE: '',
  CREATED_BY: '',
  UPDATED_BY: '',
});

export function siteWorkRecord(
  site: SiteRecord,
  works: SiteWorkItem[],
  WORK_DATE: string,
  CREATED_BY: string,
) {
  const WORK_DONE_LIST = works.map(({ POSITION_OF_WORK, WORK_DONE }) => ({
    POSITION_OF_WORK,
    WORK_DONE,
    TYPE_OF_SITE: site.PROJECT_TYPE,
    WORK_DATE,
  }));
  return { SITE_ID: Number(site.SITE_ID), WORK_DONE_LIST, CREATED_BY };
}

/**
 * The works of the master, in its order, each marked as done if a recorded row has exactly the same name.
 * Recorded rows that the master lacks are dropped.
 */
export function setWorkDetails(master: SiteWorkItem[], recorded: SiteWorkItem[]): WorkRow[] {
  return master.map((work) => {
    const done = recorded.find((row) => row.WORK_DONE === work.WORK_DONE);
    const { POSITION_OF_WORK, WORK_DONE } = done ?? work;
    return { POSITION_OF_WORK, WORK_DONE, WORK_DATE: done?.WORK_DATE, isDone: !!done };
  });
}

export const isMandatoryWorkPending = (work: WorkRow[]) =>
  work.some(({ isDone, WORK_DONE }) => !isDone && !OPTIONAL_WORK.includes(WORK_DONE));
