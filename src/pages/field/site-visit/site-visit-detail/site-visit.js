import { day, field, leadForm, storedApart } from '@services/records/leads/lead-form';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { today } from '@services/values/dates';
import { numberPattern } from '@services/values/patterns';
/** What the designer records about the visit to a site. */
export const SITE_VISIT = leadForm({
    followUpDate: day('FOLLOWUP_DATE', 'FOLLOWUP_DATE_FORMATED'),
    custStoreVisitDate: day('CUST_STORE_VISIT_DATE', 'CUSTOMER_STORE_VISIT_DATE_FORMATED', today),
    ismDate: day('ISM_DATE', 'ISM_DATE_FORMATED'),
    projectType: 'PROJECT_TYPE',
    constructionType: 'TYPE_OF_CONSTRUCTION',
    sitesType: 'TYPE_OF_SITE',
    /** "true", "false", or empty while there is no answer. One in other words goes back as it came. */
    selectedLayout: field({
        read: (lead) => String(lead?.LAYOUT_RECEIVED ?? ''),
        send: (answer) => ({
            LAYOUT_RECEIVED: answer === 'true' || answer === 'false' ? answer === 'true' : answer || null,
        }),
    }),
    // Age and occupation belong to the customer, and are stored by a request of their own.
    customerAgeTodo: storedApart('CUSTOMER_AGE'),
    customerOccupationTodo: storedApart('CUSTOMER_OCCUPATION'),
});
export const isLayoutReceivedConfirmed = (lead) => !!SITE_VISIT.read(lead).selectedLayout;
/** The fields whose change names a save in the lead's history. */
const ACTIVITIES = [
    ['followUpDate', 'FOLLOWUP_DATE_UPDATE'],
    ['ismDate', 'ISM_DATE_UPDATE'],
    ['projectType', 'PROJECT_TYPE_SUBMITTED'],
    ['constructionType', 'CONSTRUCTION_TYPE_SUBMITTED'],
    ['sitesType', 'SITES_TYPE_SUBMITTED'],
];
export function getLastUpdateActivity(visit, lead) {
    const changed = ACTIVITIES.find(([entry]) => SITE_VISIT.differs(entry, visit, lead));
    return changed?.[1] ?? lead.LAST_UPDATE_ACTIVITY;
}
export function hasChangedCustomer(visit, lead) {
    return ['customerAgeTodo', 'customerOccupationTodo'].some((entry) => SITE_VISIT.differs(entry, visit, lead));
}
export function validateCustomerAgeAndOccupationTodo(visit) {
    return [
        [
            numberPattern.test(visit.customerAgeTodo),
            'Customer Details updation failed,Please Enter Valid Customer Age',
        ],
        [!!visit.customerOccupationTodo, 'Customer Details updation failed,Please Select Customer Occupation'],
    ];
}
/** Whether the lead may move to design. The charge, the address and the layout answer count once stored. */
export function isReadyForDesign(visit, lead, hasFilesOfEachKind) {
    if (!visit.sitesType || lead.COMPLETE_SITE_ADDRESS_YN === 'NO')
        return false;
    if (isProjectTypeSmall(lead))
        return true;
    const { projectType, constructionType, ismDate, customerAgeTodo, customerOccupationTodo } = visit;
    return ([projectType, constructionType, ismDate, customerAgeTodo, customerOccupationTodo].every(Boolean) &&
        !!lead.MONEY_COLLECTED_YN &&
        isLayoutReceivedConfirmed(lead) &&
        hasFilesOfEachKind);
}
