import { describe, expect, it } from 'vitest';
import { ADMIN_VIEWS } from '../../e2e/whole-app/admin-views';
import { VIEWS } from '../../e2e/whole-app/views';
import { adminPopovers, adminScreens } from './admin-screens';
import { popovers } from './popovers';
import { deskScreens, fieldScreens, linkedScreens } from './screens';
describe('the table from which the browser tests open every view', () => {
    it.each([
        ['the field app', VIEWS, { ...fieldScreens, ...deskScreens, ...popovers }],
        ['the administrator build', ADMIN_VIEWS, { ...adminScreens, ...linkedScreens, ...adminPopovers }],
    ])('has each screen and popover of %s, and nothing else', (_, views, built) => {
        expect(Object.keys(views).sort()).toEqual(Object.keys(built).sort());
    });
});
