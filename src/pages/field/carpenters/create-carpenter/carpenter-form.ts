import { disabled, readonly, required, type SchemaPathTree } from '@angular/forms/signals';
import type { Owner } from '@components/carpenters/carpenter-tabs';
import { emailRules, mobileRules } from '@components/lead-capture/customer/customer-rules';
import type { CarpenterRecord, IdProofImage, NewCarpenter } from '@services/records/carpenters/carpenter';
import { backEndDate } from '@services/values/dates';
import { noneLeft } from '@services/values/none-left';

export const EMPTY_FORM = {
  carpenter: { phoneNo: '', name: '', address: '', email: '', workingSince: '', typeOfCarpenter: '' },
  helper: { name: '', phoneNo: '', idType: '' },
};

export type CarpenterForm = typeof EMPTY_FORM;

export function carpenterRules(path: SchemaPathTree<CarpenterForm>, isStored: () => boolean): void {
  const { carpenter, helper } = path;
  mobileRules(carpenter.phoneNo);
  required(carpenter.name, { message: 'Please Enter Name' });
  required(carpenter.address, { message: 'Please Enter Address' });
  emailRules(carpenter.email);
  required(carpenter.workingSince, { message: 'Please Select Date' });
  required(carpenter.typeOfCarpenter, { message: 'Please Select Type Of Carpenter' });
  required(helper.name, { message: 'Please Enter Name' });
  mobileRules(helper.phoneNo);
  required(helper.idType, { message: 'Please Select Id Type' });

  // The phone number stays editable: with another number, the user gets back to a new carpenter.
  const { name, address, email } = carpenter;
  for (const text of [name, address, email, helper.name, helper.phoneNo]) readonly(text, isStored);
  for (const choice of [carpenter.workingSince, carpenter.typeOfCarpenter, helper.idType])
    disabled(choice, isStored);
}

/** The form of a stored carpenter. It has room for one helper, and shows the last. */
export function formOf(stored: CarpenterRecord, phoneNo: string): CarpenterForm {
  const { HELPER_NAME = '', HELPER_MOBILE = '', HELPER_IDTYPE } = stored.HELPER_ASSIGNED.at(-1) ?? {};
  return {
    carpenter: {
      phoneNo,
      name: stored.CARPENTER_NAME,
      address: stored.CARPENTER_ADDRESS,
      email: stored.CARPENTER_EMAIL,
      workingSince: backEndDate(stored.CARPENTER_JOINING_DATE),
      typeOfCarpenter: stored.CARPENTER_TYPE,
    },
    helper: { name: HELPER_NAME, phoneNo: HELPER_MOBILE, idType: HELPER_IDTYPE ?? '' },
  };
}

export function recordOf(
  { carpenter, helper }: CarpenterForm,
  proofs: Record<Owner, IdProofImage[]>,
  userId: string,
): NewCarpenter {
  const { address, email, workingSince, phoneNo, name, typeOfCarpenter, ...others } = carpenter;
  const { phoneNo: helperPhone, name: helperName, idType, ...othersOfHelper } = helper;
  noneLeft({ ...others, ...othersOfHelper });
  return {
    CARPENTER_ADDRESS: address,
    CARPENTER_EMAIL: email,
    CARPENTER_JOINING_DATE: `${workingSince} 00:00:00`,
    CARPENTER_MOBILE: phoneNo,
    CARPENTER_NAME: name,
    CARPENTER_TYPE: typeOfCarpenter,
    CREATED_BY: userId,
    CARPENTER_IMAGES: proofs.carpenter,
    HELPER_ASSIGNED: [
      {
        HELPER_MOBILE: helperPhone,
        HELPER_NAME: helperName,
        HELPER_IDTYPE: idType,
        HELPER_IMAGE: proofs.helper,
      },
    ],
  };
}
