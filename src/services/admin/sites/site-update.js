import { environment } from '../../settings/environment';
import { isAbsent } from '../../values/held';
export const BOOKING_DATES = ['BOOK_KITCHEN_DATE', 'TECH_SITE_CHECK_DATE'];
function members(site, names, read) {
    return Object.fromEntries(names.map((name) => [name, read(site[name])]));
}
const copied = (site, ...names) => members(site, names, (value) => value);
const dated = (site, ...names) => members(site, names, dateOrEmpty);
/** Unlike a date, the text "null" goes back as it came. */
const filled = (site, ...names) => members(site, names, (value) => value || '');
const dateOrEmpty = (value) => (isAbsent(value) ? '' : value);
// prettier-ignore
const common = (site) => ({
    ...copied(site, 'SITE_ID', 'CUST_ID', 'PROJECT_TYPE', 'SITE_TYPE', 'CURRENT_STAGE', 'OWNER', 'CRM_LEAD_NUMBER'),
    ...copied(site, 'TOTAL_SITE_VALUE', 'MONEY_RECEIVED', 'CREATION_DATE', 'STATUS'),
    ...dated(site, 'SCHEDULED_DATE', 'FOLLOWUP_DATE', 'UPDATION_DATE', 'BOOK_KITCHEN_DATE', 'KITCHEN_READY_DATE'),
    LOST_REASON: '',
});
const withoutQuotation = (site) => ({
    ...common(site),
    ...copied(site, 'ADVANCE_AMOUNT_RECEIVED', 'SQ_NAME', 'FINISH_TYPE', 'FINISH_TYPE_OTHER'),
    ...dated(site, 'TECH_SITE_CHECK_DATE', 'EXPECTED_CLOSURE_DATE'),
});
const canonical = (site) => ({
    ...withoutQuotation(site),
    ...copied(site, 'BOOKING_AMOUNT', 'INSTALLATION_AMOUNT'),
});
const FORMS = {
    test: (site) => ({ ...withoutQuotation(site), OWNER_GROUP: site.OWNER_GROUP }),
    lost: (site) => ({
        ...canonical(site),
        ...copied(site, 'UPDATION_DATE'),
        ...filled(site, 'ADVANCE_AMOUNT_RECEIVED', 'BOOK_KITCHEN_DATE'),
        SCHEDULED_DATE: dateOrEmpty(site.SCHEDULED_DATE_FORMATED),
        EXPECTED_CLOSURE_DATE: dateOrEmpty(site.EXPECTED_CLOSURE_DATE_FORMATTED),
        TECH_SITE_CHECK_DATE: '',
        STATUS: 'LOST',
        REMARKS: '',
    }),
    'stage-move': (site, { PCode }) => ({
        ...canonical(site),
        ...filled(site, 'CREATED_BY'),
        OWNER_GROUP: 'DESIGNER',
        PCODE: PCode,
    }),
    dispatch: (site, { PCode }) => ({
        ...common(site),
        ...copied(site, 'ADVANCE_AMOUNT_RECEIVED', 'UPDATION_DATE', 'TECH_SITE_CHECK_DATE', 'SQ_NAME'),
        ...filled(site, 'SCHEDULED_DATE', 'FOLLOWUP_DATE', 'CONFIRMED_READY_DATE', 'PO_NUMBER', 'SO_NUMBER'),
        ...filled(site, 'INVOICE_NUMBER', 'INVOICE_DATE', 'DISPATCH_DATE', 'DOCKET_NUMBER', 'COURIER_NAME'),
        ...filled(site, 'PACKING_LIST', 'SQ_ID', 'CREATED_BY', 'DC_DELIVERY_DATE', 'DC_VALIDATION_REQUIREMENTS'),
        ...filled(site, 'BOOK_KITCHEN_DATE', 'IBNUMBER', 'BUDGET'),
        KITCHEN_READY_DATE: '',
        OWNER_GROUP: 'DESIGNER',
        PENDING_AMOUNT_FLAG: 'TRUE',
        PCODE: PCode,
        REMARKS: '',
    }),
    workflow: (site) => ({
        ...common(site),
        ...copied(site, 'OWNER_GROUP', 'DC_VALIDATION_REQUIREMENTS'),
        ...dated(site, 'DC_DELIVERY_DATE'),
        BOOK_KITCHEN_DATE: '',
    }),
};
/** The body of a step's update. Screens send it through `Sites.update`. */
export function siteUpdate(site, user, step) {
    const { form, blanks = [], orEmpty = [] } = step;
    const record = Object.entries({
        APP_ID: environment.APP_NAME,
        APP_VERSION: environment.APP_VERSION,
        ...(form ? FORMS[form](site, user) : canonical(site)),
        ...filled(site, ...orEmpty),
        ...members(site, blanks, () => ''),
        AGENT_CODE: { site: site.AGENT_CODE, user: user.USERID, owner: site.OWNER }[step.agent],
        LAST_UPDATE_ACTIVITY: step.activity,
        LAST_UPDATED_BY: user.PCode,
        ...step.sets,
    });
    return Object.fromEntries(step.values === 'texts'
        ? record.map(([member, value]) => [member, value === undefined ? '' : String(value)])
        : record.filter(([, value]) => value !== undefined));
}
