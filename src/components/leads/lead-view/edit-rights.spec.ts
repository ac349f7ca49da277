import type { Stage } from '@services/records/leads/lead';
import type { SignInData } from '@services/session/authorization';
import { UserService } from '@services/session/user.service';
import { describe, expect, it } from 'vitest';
import { editRights } from './edit-rights';

function rightsOf(DESIGNATION: string, CURRENT_STAGE: Stage, OWNER_GROUP = 'DESIGNER') {
  const user = new UserService();
  user.updateSignedInData({
    DESIGNATION,
    ISDNO: DESIGNATION === 'D&O',
    ISADMIN: DESIGNATION === 'ADMIN',
  } as SignInData);
  return editRights({ CURRENT_STAGE, OWNER_GROUP }, user);
}

describe('editRights', () => {
  it.each<[string, Stage, string, boolean, boolean]>([
    // Designation, stage, owner group; whether fields have pencils; whether the alternate e-mail has one.
    ['DESIGNER', 'LEAD_CREATION', 'DESIGNER', true, true],
    ['OLD_ZAZA_DESIGNER', 'DESIGN', 'DESIGNER', true, true],
    ['DESIGNER', 'LEAD_CREATION', 'RM', false, false],
    ['SUPERVISOR', 'SITE_VISIT', 'DESIGNER', false, false],
    ['ADMIN', 'LEAD_CREATION', 'RM', true, true],
    ['ADMIN', 'BOOK_KITCHEN', 'DESIGNER', true, false],
    ['DESIGNER', 'BOOK_KITCHEN', 'DESIGNER', true, true],
    ['DESIGNER', 'HO_TECH_CHECK', 'TC', true, false],
    ['DESIGNER', 'ORDER_LOGGING', 'DESIGNER', true, true],
    ['DESIGNER', 'ORDER_LOG', 'DESIGNER', true, false],
    ['DESIGNER', 'DISPATCH', 'DESIGNER', true, false],
    ['DESIGNER', 'INSTALLATION', 'DESIGNER', true, false],
    ['SUPERVISOR', 'INSTALLATION_PHASE_2', 'SUPERVISOR', true, false],
    ['DESIGNER', 'SITE_CLOSURE', 'DESIGNER', true, false],
    ['DESIGNER', 'IN_SERVICE', 'DESIGNER', true, false],
    ['D&O', 'D&O_APPROVAL', 'D&O', false, false],
  ])('%s in %s, held by %s', (designation, stage, group, hasPencils, hasAlternateEmailPencil) => {
    expect(rightsOf(designation, stage, group)).toMatchObject({ hasPencils, hasAlternateEmailPencil });
  });

  it.each<[Stage, boolean, boolean]>([
    // Stage, whether age, occupation and e-mail show, and whether priority and phone number can be changed.
    ['LEAD_CREATION', true, true],
    ['SITE_VISIT', true, true],
    ['DESIGN', false, true],
    ['BOOK_KITCHEN', false, false],
  ])('what can be changed in %s', (stage, showsPersonalDetails, isOpen) => {
    expect(rightsOf('DESIGNER', stage)).toMatchObject({
      showsPersonalDetails,
      canEditPriority: isOpen,
      canEditPhoneNo: isOpen,
    });
  });
});
