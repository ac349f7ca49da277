import { CARPENTER_SLOTS, HALF_DAYS, nameOfTimes } from '@services/records/planner/visit-plan-times';
import { dayOf, type PlannerRow, type VisitCard } from './planner-rows';

const INSTALLATION = 'Installation';
const BOTH_PHASES = 'Installation Phase 1 & Phase 2';
const REASONS = [
  'Installation Phase 1',
  'Installation Phase 2',
  BOTH_PHASES,
  'Miscelleneous',
  'Service',
  // These two are the reasons of visits that are planned in the administrator build.
  'Kitchen / Wardrobe Installation',
  'Miscellaneous Installation',
];
const SLOTS_IN_A_DAY = Object.keys(CARPENTER_SLOTS).length;

type Group = [VisitCard, ...VisitCard[]];

const isCarpenterVisit = (row: PlannerRow): row is VisitCard => row.VISIT_TYPE === 'CARPENTER_VISIT';
const reasonOf = (row: VisitCard) => row.CARPENTER_VISIT_DONE?.[0]?.NAME;

/**
 * The cards of the planner. The supervisor's own visits come first. Then there is one card for all slots with
 * the same carpenter, site, day and reason.
 */
export function cardsOf(rows: readonly PlannerRow[]): PlannerRow[] {
  const own = rows
    .filter((row) => row.VISIT_TYPE !== 'CARPENTER_VISIT')
    .map((row) => (row.VISIT_TYPE ? { ...row, visitTime: nameOfTimes(HALF_DAYS, row) } : row));
  return [...own, ...groupBy(rows.filter(isCarpenterVisit)).flatMap(processResultsMapData)];
}

/** Groups the slots that can share a card. The phases of an installation count as one reason. */
function groupBy(rows: VisitCard[]): Group[] {
  const groups = new Map<string, Group>();
  for (const row of rows) {
    const reason = reasonOf(row)?.startsWith(INSTALLATION) ? INSTALLATION : reasonOf(row);
    const key = JSON.stringify([String(row.SITE_ID), String(row.CARPENTER_ID), dayOf(row), reason ?? '']);
    const group = groups.get(key);
    groups.set(key, group ? [...group, row] : [row]);
  }
  return [...groups.values()];
}

function processResultsMapData(group: Group): VisitCard[] {
  const [first] = group;
  const InstallationPhase = group.length > 1 ? sharedReason(group.slice(0, SLOTS_IN_A_DAY)) : undefined;
  if (InstallationPhase === undefined) return group.map(handleIndividualSlots);
  const visitTime = group.length >= SLOTS_IN_A_DAY ? 'Full Day' : checkSlotsSelected(group);
  return [{ ...first, visitTime, InstallationPhase }];
}

function sharedReason(rows: VisitCard[]): string | undefined {
  const reasons = rows.map(reasonOf);
  if (checkIfAllSlotsSame(reasons)) return reasons[0];
  return checkAllSlotsForInstallationPhaseCase(reasons) ? BOTH_PHASES : undefined;
}

const checkIfAllSlotsSame = (reasons: (string | undefined)[]) => new Set(reasons).size === 1;

const checkAllSlotsForInstallationPhaseCase = (reasons: (string | undefined)[]) =>
  reasons.every((reason) => reason?.startsWith(INSTALLATION));

/** Names the slots of a card, such as "Slot 3 & 1 & 4". */
function checkSlotsSelected(rows: VisitCard[]): string {
  return rows
    .flatMap((row) => nameOfTimes(CARPENTER_SLOTS, row) ?? [])
    .map((slot, index) => (index ? slot.replace('Slot ', '') : slot))
    .join(' & ');
}

function handleIndividualSlots(row: VisitCard): VisitCard {
  return {
    ...row,
    visitTime: nameOfTimes({ ...CARPENTER_SLOTS, 'Full Day': HALF_DAYS['Full Day'] }, row),
    InstallationPhase: row.CARPENTER_VISIT_DONE?.findLast(({ NAME }) => REASONS.includes(NAME))?.NAME,
  };
}
