import { describe, expect, it } from 'vitest';
import { TestApp } from '../../../testing/test-app';
import { TechCheck } from './tech-check';

const ERROR_FREE = 'Design is error free.';
const UNKNOWN = 'Failed to fetch errors in design,you can try again later or continue moving lead.!!';

describe('the question before a lead is handed on', () => {
  async function ask(app: TestApp, projectId: string, button = 'YES') {
    const check = app.get(TechCheck);
    const errors = await check.describeErrors(projectId);
    const answer = check.errorsConfirmationAlert(errors, 'Send it?', 'It is locked.');
    const dialog = await app.overlays.dialog('Status of issues in finalized design');
    const { lines } = dialog;
    dialog.press(button);
    expect(lines.slice(-2)).toEqual(['Send it?', 'It is locked.']);
    expect(await answer).toBe(button === 'YES');
    return lines.slice(1, -2);
  }

  it('numbers the failing products only, and letters the errors of their failing cabinets', async () => {
    const app = await TestApp.signedIn();
    expect(await ask(app, app.addDesign().project.id, 'NO')).toEqual([
      '1. Base units',
      'Sink unit 900',
      'a. The sink is wider than the cabinet',
      'b. A filler is missing towards the wall',
    ]);
  });

  const unexplained = [
    { productType: 'Unchecked' },
    { productType: '<b>Tall</b>', status: 0, cabinetType: [{ cabinetType: 'Oven', status: 0, errors: [] }] },
  ];

  it.each([
    [{ status: true, techCheckResponse: unexplained }, 200, '1. <b>Tall</b>'],
    [{ status: true, techCheckResponse: [{ productType: 'Wall', status: true }] }, 200, ERROR_FREE],
    [{ status: true, techCheckResponse: {} }, 200, ERROR_FREE],
    [{ status: false }, 200, UNKNOWN],
    [{ status: false }, 500, UNKNOWN],
  ])('can be answered after %j with %i', async (reply, status, line) => {
    const app = await TestApp.signedIn();
    app.answerNext('techcheck', reply, status);
    expect(await ask(app, 'any')).toEqual([line]);
  });
});
