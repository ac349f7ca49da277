import type { LeadAction } from '@components/leads/lead-list/lead-actions';
import {
  CLIENT_NAME,
  currentStage,
  DSS,
  FINISH_TYPE,
  type ListField,
  PROJECT_TYPE,
  SITE_ID,
  SOURCE_OF_LEAD,
  SQ_NAME,
} from '@components/leads/lead-list/lead-fields';
import { isPlatformNative } from '@services/device/platform';
import type { Stage } from '@services/records/leads/lead';
import { leadFields } from '@services/records/leads/lead-reader';
import { stagesExcept } from '@services/records/leads/stage-names';
import { day } from '@services/requests/day-reader';
import { id, number, optional, record, text, type ValueOf } from '@services/requests/reader';
import { DESIGNERS, isOneOf, SUPERVISORS } from '@services/session/designations';
import { convertDateStamp } from '@services/values/dates';
import type { Category } from '../categories';

export const categoryLead = record({
  ...leadFields,
  VISIT_ID: optional(number),
  VISIT_DATE_FROM: optional(day),
  CARPENTER_ID: optional(id),
  CARPENTER_ASSIGNED: optional(text),
});

/** A lead of a category. In the category of planned carpenter visits, it also has the data of its visit. */
export type CategoryLeadRow = ValueOf<typeof categoryLead>;

/** "other" stands for the D&O users. */
type Role = 'designer' | 'supervisor' | 'other';

export function roleOf(designation: string): Role {
  if (isOneOf(designation, DESIGNERS)) return 'designer';
  return isOneOf(designation, SUPERVISORS) ? 'supervisor' : 'other';
}

type Field = ListField<CategoryLeadRow>;
type Link = NonNullable<Field['link']>['run'];

/** What the screen can do with a row. */
type RowControls = Record<'call' | 'lost' | 'favourite', LeadAction> &
  Record<'openVisit' | 'assignCarpenter' | 'setTarget', Link>;

const DESIGNER_BADGES: Stage[] = ['LEAD_CREATION', 'SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN'];

const VISIT_DATE: Field = {
  label: 'Visit Date',
  key: 'VISIT_DATE_FROM',
  sortAs: 'date',
  text: (row) => convertDateStamp(row.VISIT_DATE_FROM),
};

function fieldsOf(role: Role, category: Category, controls: RowControls): Record<'card' | 'table', Field[]> {
  const names = [CLIENT_NAME, SQ_NAME];
  if (category === 'UNPLANNED_SITE') {
    return {
      card: [...names, SITE_ID],
      table: [
        SITE_ID,
        currentStage(stagesExcept('CLOSED_SERVICE')),
        ...names,
        DSS,
        ...planningColumns(controls),
      ],
    };
  }
  const tableWith = (...fields: Field[]) => [SITE_ID, currentStage(), ...names, ...fields, DSS];
  if (role !== 'supervisor')
    return { card: [...names, SITE_ID, SOURCE_OF_LEAD], table: tableWith(SOURCE_OF_LEAD) };
  if (category !== 'NEXT_3DAYS_CARPENTER_VISIT')
    return { card: [...names, PROJECT_TYPE, SITE_ID, FINISH_TYPE], table: tableWith(FINISH_TYPE) };
  const carpenter: Field = {
    label: 'Carpenter',
    key: 'CARPENTER_ASSIGNED',
    link: { run: controls.openVisit },
  };
  return {
    card: [...names, carpenter, SITE_ID, VISIT_DATE],
    table: tableWith(VISIT_DATE, { ...carpenter, label: 'Carpender Assigned' }),
  };
}

function planningColumns({ assignCarpenter, setTarget }: RowControls): Field[] {
  return [
    {
      label: 'Assign a Carpenter',
      key: 'CARPENTER_ASSIGNED',
      unsorted: true,
      text: () => 'Assign',
      link: { run: assignCarpenter },
    },
    {
      label: 'Target SLA',
      key: 'TARGET_SLA_DATE',
      unsorted: true,
      text: (row) => convertDateStamp(row.TARGET_SLA_DATE),
      link: { run: setTarget, icon: 'edit' },
    },
  ];
}

/** What the cards and the table of a category show to a role. */
export function categoryLayout(role: Role, category: Category, controls: RowControls) {
  const { call, lost, favourite } = controls;
  const { card, table } = fieldsOf(role, category, controls);
  return {
    card: {
      badges: isPlatformNative && role === 'designer' ? DESIGNER_BADGES : undefined,
      fields: card,
      actions: { designer: [call, lost], supervisor: [favourite, call], other: [call] }[role],
      hidesOverdue: isPlatformNative && category !== 'UNPLANNED_SITE',
    },
    table: {
      columns: table,
      actions: { designer: [lost], supervisor: [favourite], other: [] }[role],
    },
  };
}
