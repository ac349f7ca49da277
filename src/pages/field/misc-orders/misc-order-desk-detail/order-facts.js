import { dayAndTime } from '@services/values/dates';
const person = (name, mobile) => `${name || '-'}\n(mob,${mobile ?? ''})`;
const block = (values) => Object.entries(values).map(([heading, value]) => ({ heading, value: value || '-' }));
export const orderFacts = (row) => [
    block({
        'site id': row.SITE_ID,
        'crm id': row.CRM_LEAD_NUMBER,
        'client name': row.CUSTOMER_NAME,
        'kitchen start date': dayAndTime(row.KITCHEN_INSTN_START_DATE),
        'Store name': row.STORE_NAME,
        supervisor: person(row.SUPERVISOR_NAME, row.SUPERVISOR_MOBILE),
    }),
    block({
        'misc order id': row.MISC_ORDER_ID,
        'sq name': row.SQ_NAME,
        'issue log date': dayAndTime(row.CREATED_AT),
        designer: person(row.DESIGNER_NAME, row.DESIGNER_MOBILE),
        'so number': row.SO_NUMBER,
        catalogue: row.TYPE_OF_CATALOUGE,
    }),
];
