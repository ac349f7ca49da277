import { describe, expect, it } from 'vitest';
import { VIEWS } from '../../e2e/whole-app/views';
import { popovers } from './popovers';
import { deskScreens, fieldScreens } from './screens';

const FIELD_APP = { ...fieldScreens, ...deskScreens, ...popovers };

describe('the table from which the browser tests open every view', () => {
  it('has each screen and popover of the field app, and nothing else', () => {
    const views: Record<keyof typeof FIELD_APP, unknown> = VIEWS;
    expect(Object.keys(views).sort()).toEqual(Object.keys(FIELD_APP).sort());
  });
});
