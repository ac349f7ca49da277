import { SLOTS } from '@services/records/planner/visit-plan-times';
import { today } from '@services/values/dates';
import { expect, it } from 'vitest';
import { bookedRows, getCarpenderVisitreason, newRow, slotState, VISIT_REASONS } from './slot-rules';
const planner = { siteId: '7', userId: 'P1' };
function visit(hours, more = {}) {
    const [VISIT_TIME_FROM = '', VISIT_TIME_TO = ''] = hours.split('-').map((hour) => `${hour}:00:00`);
    const own = {
        SITE_ID: '7',
        SUPERVISOR_ID: 'P1',
        VISIT_DATE_FROM: today(),
        NAME: 'Service',
        HELPER_ASSIGNED: '',
    };
    return { ...own, VISIT_TIME_FROM, VISIT_TIME_TO, ...more };
}
const carpenter = (...CARPENTER_VISIT_DONE) => ({ CARPENTER_VISIT_DONE });
it.each([
    ['09-11', {}, 'uaaa', 1],
    ['11-13', {}, 'auaa', 1],
    ['16-18', {}, 'aaau', 1],
    ['09-13', {}, 'aaaa', 0],
    ['13-14', {}, 'aaaa', 0],
    ['08-19', {}, 'uuuu', 0],
    ['14-16', { SITE_ID: '8' }, 'aata', 0],
    ['14-16', { SUPERVISOR_ID: 'P2' }, 'aata', 0],
    ['14-16', { VISIT_DATE_FROM: '2020-01-01' }, 'aaaa', 0],
])('a visit %s %j marks today as %s, and gives %i rows', (hours, more, marks, rows) => {
    const booked = carpenter(visit(hours, more));
    expect(SLOTS.map((slot) => slotState(booked, { day: today(), slot }, planner).mark[0]).join('')).toBe(marks);
    expect(bookedRows(booked, planner)).toHaveLength(rows);
});
it.each(['Installation Phase 1', 'Installation Phase 2', 'Installation Phase 1 & Phase 2', 'Miscelleneous'])('"%s" is sent as it was stored, also by a row that copies it', (NAME) => {
    const rows = bookedRows(carpenter(visit('09-11', { NAME })), planner);
    const at = { day: today(), slot: 'Slot 2' };
    expect([...rows, newRow(at, rows[0], VISIT_REASONS)].map(getCarpenderVisitreason)).toEqual([NAME, NAME]);
    expect(newRow(at, rows[0], ['Service']).selectedReason).toBe('');
});
