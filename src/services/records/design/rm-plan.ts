import { byName, flag, list, needed, record, text, type ValueOf } from '../../requests/reader.ts';

/** The raw materials of a plan, in the order in which they are sent, with the names of their option lists. */
export const RM_FIELDS = {
  SHUTTER_FINISH: 'shutter_finish',
  SHUTTER_COREMATERIAL: 'shutter_core_material',
  SHUTTER_COLOUR: 'shutter_colour',
  SHUTTER_HANDLE: 'shutter_handle',
  CARCASS_FINISH: 'carcass_finish',
  CARCASS_COREMATERIAL: 'carcass_core_material',
  CARCASS_COLOUR: 'carcass_colour',
  OPEN_CABINET_FINISH: 'open_cabinet_finish',
  OPEN_CABINET_CORE_MATERIAL: 'open_cabinet_core_material',
  OPEN_CABINET_COLOUR: 'open_cabinet_colour',
  OPEN_CABINET_HANDLE: 'open_cabinet_handle',
} as const;

export type RmField = keyof typeof RM_FIELDS;

const rmOption = record({ DESCRIPTION: needed(text) });

export type RmOption = ValueOf<typeof rmOption>;

/** Each part of the reply holds some of the lists, by their names. */
export const rmOptions = list(byName(list(rmOption)));

export type RmPlanningOptions = Record<RmField, RmOption[]>;

export type RmPlan = Record<RmField, string> & { isOpenCabinet: 'Yes' | 'No' };

export type RmPlanningRecord = Record<'SITE_ID' | 'USER_ID' | 'AGENT_CODE' | RmField, string> & {
  OPEN_CABINET: boolean;
};

export const isOfOpenCabinet = (field: RmField) => field.startsWith('OPEN_CABINET');

export function byRmField<Value>(valueOf: (field: RmField) => Value): Record<RmField, Value> {
  const fields = Object.keys(RM_FIELDS) as RmField[];
  return Object.fromEntries(fields.map((field) => [field, valueOf(field)])) as Record<RmField, Value>;
}

export const storedRmPlan = record({ ...byRmField(() => text), OPEN_CABINET: flag });

export function rmPlanOf(stored?: ValueOf<typeof storedRmPlan>): RmPlan {
  return {
    ...byRmField((field) => stored?.[field] ?? ''),
    isOpenCabinet: stored?.OPEN_CABINET ? 'Yes' : 'No',
  };
}
