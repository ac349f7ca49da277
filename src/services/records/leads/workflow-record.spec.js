import { describe, expect, it } from 'vitest';
import { workflowRecord } from './workflow-record';
const lead = {
    SITE_ID: '7',
    CUST_ID: '9820000000',
    AGENT_CODE: 'DL001',
    CURRENT_STAGE: 'HO_TECH_CHECK',
    OWNER: 'P1018',
    OWNER_GROUP: 'TC',
    BOOK_KITCHEN_DATE: '2024-03-05',
    KITCHEN_READY_DATE: null,
    LOST_REASON: null,
    REMARKS: 'Old',
    DC_REFERBACK_REMARKS: 'Earlier',
    HO_TECH_REJECTED_REASON: 'Earlier',
};
const recordOf = (step) => workflowRecord(lead, step, 'P1017');
const DESIGNER = { OWNER: 'DL001', OWNER_GROUP: 'DESIGNER' };
describe('workflowRecord', () => {
    it.each([
        [{ activity: 'DC_APPROVED' }, DESIGNER],
        [
            { activity: 'DC_REFER_BACK', reason: ' Sink ' },
            { ...DESIGNER, DC_REFERBACK_REMARKS: ' Sink ' },
        ],
        [
            { activity: 'DC_RE-ASSIGNMENT', member: 'P1016' },
            { OWNER: 'P1016', OWNER_GROUP: 'TC', DC_REFERBACK_REMARKS: '' },
        ],
        [
            { activity: 'HO_TECHCHECK_REQUEST_REJECTED', reason: 'Gap' },
            { ...DESIGNER, HO_TECH_REJECTED_REASON: 'Gap' },
        ],
        [
            { activity: 'QUERIES', keepsBookingDate: true },
            { ...DESIGNER, BOOK_KITCHEN_DATE: '2024-03-05' },
        ],
        [
            { activity: 'QUERIES', to: { OWNER: 'P1016', OWNER_GROUP: 'DC' } },
            { OWNER: 'P1016', OWNER_GROUP: 'DC' },
        ],
        [
            { activity: 'LOG_ORDER' },
            { OWNER: 'OL', OWNER_GROUP: 'OL', CURRENT_STAGE: 'ORDER_LOGGING', BOOK_KITCHEN_DATE: '2024-03-05' },
        ],
    ])('builds the full form of %o', (step, differences) => {
        expect(recordOf(step)).toEqual({
            APP_ID: expect.any(String),
            APP_VERSION: expect.any(String),
            SITE_ID: '7',
            CUST_ID: '9820000000',
            AGENT_CODE: 'DL001',
            CURRENT_STAGE: 'HO_TECH_CHECK',
            BOOK_KITCHEN_DATE: '',
            KITCHEN_READY_DATE: '',
            LOST_REASON: '',
            REMARKS: 'Old',
            LAST_UPDATED_BY: 'P1017',
            LAST_UPDATE_ACTIVITY: step.activity,
            ...differences,
        });
    });
    it('copies the row untouched into the short form', () => {
        const record = recordOf({ activity: 'TC_RE-ASSIGNMENT', member: 'P1020' });
        expect(record).toMatchObject({
            OWNER: 'P1020',
            OWNER_GROUP: 'TC',
            BOOK_KITCHEN_DATE: '2024-03-05',
            KITCHEN_READY_DATE: null,
            LOST_REASON: null,
        });
        expect(record).not.toHaveProperty('APP_ID');
    });
});
