import { CLIENT_NAME, currentStage, DSS, FINISH_TYPE, PROJECT_TYPE, SITE_ID, SOURCE_OF_LEAD, SQ_NAME, } from '@components/leads/lead-list/lead-fields';
import { stagesExcept } from '@components/leads/lead-list/stage-badge';
import { leadFields } from '@services/records/leads/lead-reader';
import { day, id, number, optional, record, text } from '@services/requests/reader';
import { DESIGNERS, isOneOf, SUPERVISORS } from '@services/session/designations';
import { convertDateStamp } from '@services/values/dates';
export const categoryLead = record({
    ...leadFields,
    VISIT_ID: optional(number),
    VISIT_DATE_FROM: optional(day),
    CARPENTER_ID: optional(id),
    CARPENTER_ASSIGNED: optional(text),
});
export function roleOf(designation) {
    if (isOneOf(designation, DESIGNERS))
        return 'designer';
    return isOneOf(designation, SUPERVISORS) ? 'supervisor' : 'other';
}
const DESIGNER_BADGES = ['LEAD_CREATION', 'SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN'];
const VISIT_DATE = {
    label: 'Visit Date',
    key: 'VISIT_DATE_FROM',
    sortAs: 'date',
    text: (row) => convertDateStamp(row.VISIT_DATE_FROM),
};
function fieldsOf(role, category, controls) {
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
    const tableWith = (...fields) => [SITE_ID, currentStage(), ...names, ...fields, DSS];
    if (role !== 'supervisor')
        return { card: [...names, SITE_ID, SOURCE_OF_LEAD], table: tableWith(SOURCE_OF_LEAD) };
    if (category !== 'NEXT_3DAYS_CARPENTER_VISIT')
        return { card: [...names, PROJECT_TYPE, SITE_ID, FINISH_TYPE], table: tableWith(FINISH_TYPE) };
    const carpenter = {
        label: 'Carpenter',
        key: 'CARPENTER_ASSIGNED',
        link: { run: controls.openVisit },
    };
    return {
        card: [...names, carpenter, SITE_ID, VISIT_DATE],
        table: tableWith(VISIT_DATE, { ...carpenter, label: 'Carpender Assigned' }),
    };
}
function planningColumns({ assignCarpenter, setTarget }) {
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
export function categoryLayout(role, category, controls) {
    const { call, lost, favourite } = controls;
    const { card, table } = fieldsOf(role, category, controls);
    return {
        cardBadges: role === 'designer' ? DESIGNER_BADGES : undefined,
        cardFields: card,
        cardActions: { designer: [call, lost], supervisor: [favourite, call], other: [call] }[role],
        columns: table,
        tableActions: { designer: [lost], supervisor: [favourite], other: [] }[role],
    };
}
