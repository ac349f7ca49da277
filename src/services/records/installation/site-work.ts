import { day } from '../../requests/day-reader.ts';
import { list, needed, number, optional, record, text, type ValueOf } from '../../requests/reader.ts';
import { backEndDate } from '../../values/dates.ts';

const workItem = record({
  /** Counted from 1. */
  POSITION_OF_WORK: number,
  /** The name of the item, which is the same in the sequence and in the work that is done. */
  WORK_DONE: needed(text),
  WORK_DATE: optional(day),
  TYPE_OF_SITE: optional(text),
});

/** One item of the installation work: in the sequence of a project type, or among those done at a site. */
export type SiteWorkItem = ValueOf<typeof workItem>;

export const workItems = list(workItem);

/** The stages of a lead under installation. Some lists give its phase as the stage. */
export const INSTALLATION_STAGES = ['INSTALLATION', 'INSTALLATION_PHASE_1', 'INSTALLATION_PHASE_2'] as const;

export const MATERIAL_CHECK = 'Material Checking Done';
export const KITCHEN_USABLE = 'Kitchen Usable';
/** Work that can be done at any time. It can get a date out of turn, and no phase waits for it. */
export const ANY_TIME_WORK = ['Appliance Installation', 'Miscellaneous Installation', 'Props Installation'];

const isAnyTime = ({ WORK_DONE }: SiteWorkItem) => ANY_TIME_WORK.includes(WORK_DONE);

/** Tells `SingleRecords` whether the `dated` work is done already. Each item is done once, on one day. */
export function presenceOfWork(dated: SiteWorkItem[], readDone: () => Promise<SiteWorkItem[]>) {
  const daysIn = (rows: SiteWorkItem[]) =>
    dated.flatMap(({ WORK_DONE }) => {
      const row = rows.find((done) => done.WORK_DONE === WORK_DONE);
      return row ? backEndDate(row.WORK_DATE) : [];
    });
  return {
    existing: async () => {
      const days = daysIn(await readDone());
      return days.length ? days.join() : undefined;
    },
    isOurs: (days: string) => days === daysIn(dated).join(),
  };
}

/**
 * Divides the work into done and pending, in the order of the sequence (`master`). Done work that isn't in
 * the sequence is left out.
 */
export function setSiteWorkDetails(master: SiteWorkItem[], doneRows: SiteWorkItem[]) {
  const doneRowOf = (item: SiteWorkItem) => doneRows.find((row) => row.WORK_DONE === item.WORK_DONE);
  const done = master.flatMap((item) => doneRowOf(item) ?? []);
  const pending = master.filter((item) => !doneRowOf(item));
  const isDone = (position: number) => done.some((row) => row.POSITION_OF_WORK === position);
  return {
    done,
    pending,
    materialCheckFlag: isDone(1),
    baseUnitCheckFlag: isDone(2),
    workDetailsPendingFlag: pending.some((item) => !isAnyTime(item)),
  };
}

export type SiteWork = ReturnType<typeof setSiteWorkDetails>;

const WITH_BASE_UNITS = ['modular', 'components display', 'display shutter'];

/** Whether the work allows the move to phase 2. */
export function isPhaseOneDone(work: SiteWork, projectType = ''): boolean {
  return (
    work.materialCheckFlag && (work.baseUnitCheckFlag || !WITH_BASE_UNITS.includes(projectType.toLowerCase()))
  );
}

/** The items that a phase still waits for. */
export function openWork({ pending }: SiteWork, isPhaseTwo: boolean, projectType = ''): string[] {
  const last = WITH_BASE_UNITS.includes(projectType.toLowerCase()) ? 2 : 1;
  const isNeeded = (item: SiteWorkItem) => (isPhaseTwo ? !isAnyTime(item) : item.POSITION_OF_WORK <= last);
  return pending.filter(isNeeded).map(({ WORK_DONE }) => WORK_DONE);
}

/** The last position that can get a date. A civil project may do its base units in phase 1 or later. */
export function lastOpenPosition(phase: string | undefined, projectType = ''): number {
  if (phase !== 'INSTALLATION_PHASE_1') return Infinity;
  return [...WITH_BASE_UNITS, 'civil'].includes(projectType.toLowerCase()) ? 2 : 1;
}

/**
 * The pending items right before this one. Work that can be done at any time holds nothing up, so the items
 * before it count too.
 */
function forerunnersOf(item: SiteWorkItem, pending: SiteWorkItem[]): SiteWorkItem[] {
  const before = pending.filter((other) => other.POSITION_OF_WORK + 1 === item.POSITION_OF_WORK);
  return before.flatMap((other) => (isAnyTime(other) ? [...forerunnersOf(other, pending), other] : other));
}

/** The pending item that has to be done before this one. */
export const forerunnerOf = (item: SiteWorkItem, pending: SiteWorkItem[]) => forerunnersOf(item, pending)[0];

/**
 * Whether an item can get a date. They get it in turn: the first pending item, then each one after an item
 * with a date.
 */
export function canFill(
  item: SiteWorkItem,
  pending: SiteWorkItem[],
  isDated: (item: SiteWorkItem) => boolean,
): boolean {
  return (
    isAnyTime(item) ||
    item === pending.find((other) => !isAnyTime(other)) ||
    forerunnersOf(item, pending).some(isDated)
  );
}
