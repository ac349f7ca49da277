import { describe, expect, it } from 'vitest';
import { firstFailure } from '../../writes/submitter';
import { bookingChecks, designSteps } from './design-steps';

describe('the steps of a design', () => {
  it.each([
    [['KRF'], 'Validation Pending', false],
    [['DC_VALIDATION'], 'SUBMITTED TO DC', false],
    [['DC_VALIDATION', 'QUERIES'], 'Validation Pending', false],
    [['DC_VALIDATION', 'DC_REFER_BACK'], 'REFERRED BACK BY DC', true],
    [['DC_VALIDATION', 'DC_APPROVED', 'QUERIES'], 'DC APPROVED', true],
    [['DC_REFER_BACK', 'DC_VALIDATION'], 'SUBMITTED TO DC', true],
    [['BY_PASS_DC', 'QUERIES'], 'BYPASS DC DONE', true],
  ])('after %j the validation is "%s"', (activities, validation_status, BY_PASS_DCFlag2) => {
    expect(designSteps(activities)).toMatchObject({ validation_status, BY_PASS_DCFlag2 });
  });

  it('name the first that is missing before a booking', () => {
    const done: string[] = [];
    const filed = ['MAIN_DESIGN_KIT_FILE', 'RORI_DRAWING', 'OTHER_DOCUMENTS'];
    const missing = () => firstFailure(bookingChecks(designSteps(done), filed));
    for (const [message, list, entry] of [
      ['Hi, Please update the follow-up date !', done, 'FOLLOWUP_DATE_UPDATE'],
      ['Finish type selection is pending !', done, 'FINISH_TYPE_SUBMITTED'],
      ['Validation is mandatory !', done, 'DC_VALIDATION'],
      ['Validation is mandatory !', done, 'DC_REFER_BACK'],
      ['Upload of design documents is mandatory !', filed, '3D_RENDERING'],
      ['Customer approval is mandatory !', done, 'CUSTOMER_APPROVAL_WITHOUT_OTP'],
      ['Quotation is mandatory !', done, 'QUOTATION_COLLECTED'],
    ] as const) {
      expect(missing()).toBe(message);
      list.push(entry);
    }
    expect(missing()).toBeUndefined();
  });
});
