import { emailPattern, numberPattern } from '../../values/patterns';
const nameChecks = ({ billingName, sqName, selectedPriority }) => [
    [!!billingName.trim(), 'Please Enter Billing Name'],
    [!!sqName.trim(), 'Please Enter SqName'],
    [!!selectedPriority, 'Please Select Priority'],
];
const alternateEmailCheck = (address) => [
    !address || emailPattern.test(address),
    'Please Enter Valid Alternalte EmailId',
];
function validateDetail(edits) {
    return [...nameChecks(edits), alternateEmailCheck(edits.alternateEmailID)];
}
function validateCustomerDetail(edits) {
    return [
        ...nameChecks(edits),
        [numberPattern.test(edits.customerAge), 'Please Enter Valid Customer Age'],
        [!!edits.customerOccupation, 'Please Select Customer Occupation'],
        [emailPattern.test(edits.emailID), 'Please Enter Valid EmailId'],
        alternateEmailCheck(edits.alternateEmailID),
    ];
}
export function customerChecks(edits, fields) {
    if (fields === 'all')
        return validateCustomerDetail(edits);
    return fields === 'names' ? nameChecks(edits) : validateDetail(edits);
}
/** `CustomerDetailUpdateRequest`, the body of `updateCustomer`. */
export function customerUpdate(lead, dealerCode, edits, fields) {
    return {
        AGENT_CODE: dealerCode,
        BILLING_NAME: edits.billingName.trim(),
        CRM_LEAD_NUMBER: lead.CRM_LEAD_NUMBER,
        CUST_ID: lead.CUST_ID,
        SITE_ID: lead.SITE_ID,
        SQ_NAME: edits.sqName.trim(),
        PROJECT_PRIORITY: edits.selectedPriority,
        ...(fields === 'all' && {
            CUSTOMER_AGE: edits.customerAge,
            CUSTOMER_OCCUPATION: edits.customerOccupation,
            EMAIL: edits.emailID,
        }),
        ...(fields !== 'names' && { ALTERNATE_EMAIL: edits.alternateEmailID }),
    };
}
