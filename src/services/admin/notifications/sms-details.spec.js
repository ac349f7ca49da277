import { describe, expect, it } from 'vitest';
import { smsDetails } from './sms-details';
const SITE = { SITE_ID: '240001', AGENT_CODE: 'DL002', JOB_COMPLETION_DATE_FORMATTED: 'null' };
const USER = { USERID: 'DL001,DL002', PCode: 'P1010' };
const PEOPLE = [
    { DESIGNATION: 'DESIGNER', NAME: 'no id', MOBILE_NUMBER: '1', USERNAME: '' },
    { DESIGNATION: 'DNO', NAME: 'no number', MOBILE_NUMBER: '', USERNAME: 'P1003' },
    { DESIGNATION: 'SUPERVISOR', NAME: 'supervisor', MOBILE_NUMBER: '2', USERNAME: 'P1002' },
    { DESIGNATION: 'DEALER', NAME: 'dealer', MOBILE_NUMBER: '3', USERNAME: 'D1', DEALER_CODE: 'DL002' },
    { DESIGNATION: 'CUSTOMER', NAME: 'customer', MOBILE_NUMBER: '4' },
    { DESIGNATION: 'CARPENTER', NAME: 'earlier carpenter', MOBILE_NUMBER: '5' },
];
const visit = { start: '2026/03/04 10:30:00', carpenter: { name: 'assigned', mobile: '' } };
describe("a milestone's text messages", () => {
    it.each([
        [
            { ACTION: 'ORDER_LOG' },
            { SITE_ID: 240001, SENT_FROM_AGENT_CODE: 'DL002' },
            ['no number P1003', 'dealer'],
        ],
        [
            { ACTION: 'INSTALLATION', start: visit.start },
            { INSTALLATION_START_DATE: visit.start },
            ['no id', 'supervisor P1002', 'customer', 'earlier carpenter'],
        ],
        [
            { ACTION: 'SITE_CLOSURE' },
            { INSTALLATION_COMPLETED_DATE: '', SENT_FROM_AGENT_CODE: 'DL001,DL002' },
            ['no id', 'supervisor P1002', 'dealer', 'customer'],
        ],
        [
            { ACTION: 'CARPENTER_ASSIGNED', ...visit },
            { INSTALLATION_PLANNED_START_DATE_TIME: visit.start },
            ['no id', 'supervisor P1002', 'dealer', 'customer', 'assigned'],
        ],
        [
            { ACTION: 'MISCELLANEOUS_CARPENTER_ASSIGNED', ...visit },
            { MISCELLANEOUS_INSTALLATION_PLANNED_START_DATE_TIME: visit.start },
            ['no id', 'supervisor P1002', 'dealer', 'customer', 'assigned'],
        ],
    ])('$ACTION', (milestone, fields, recipients) => {
        const record = smsDetails(SITE, USER, milestone, PEOPLE);
        expect(record).toMatchObject(fields);
        expect(record.SMS_DETAILS.map((to) => `${to.SENT_TO_NAME} ${to.SENT_TO_PCODE}`.trim())).toEqual(recipients);
    });
});
