import { byName, flag, list, needed, record, text } from "../../requests/reader.js";
/** The materials of a plan, in the order in which they are sent, and the name of each one's list of options. */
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
};
const rmOption = record({ DESCRIPTION: needed(text) });
/** Each part of the reply holds some of the lists, by their names. */
export const rmOptions = list(byName(list(rmOption)));
export const isOfOpenCabinet = (field) => field.startsWith('OPEN_CABINET');
export function byRmField(valueOf) {
    const fields = Object.keys(RM_FIELDS);
    return Object.fromEntries(fields.map((field) => [field, valueOf(field)]));
}
export const storedRmPlan = record({ ...byRmField(() => text), OPEN_CABINET: flag });
export function rmPlanOf(stored) {
    return {
        ...byRmField((field) => stored?.[field] ?? ''),
        isOpenCabinet: stored?.OPEN_CABINET ? 'Yes' : 'No',
    };
}
