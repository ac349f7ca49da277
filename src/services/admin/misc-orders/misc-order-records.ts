import {
  BLANK_EDIT,
  MISC_EVIDENCE,
  type MiscOrderRow,
  NO_FOLLOW_UP,
} from '../../records/misc-orders/misc-order';
import type { StoredUser } from '../../session/admin-user';
import { backEndMoment } from '../../values/dates';
import type { Held } from '../../values/held';
import { dealerOf } from '../sites/dealers';
import type { SiteRecord } from '../sites/site-record';
import { type CommentedSite, pendingKeys, siteFileComment, type SiteFiling } from '../uploads/file-comment';
import { isEdited, type LineValues, productMembers } from './order-lines';

/** The stage of a new order, by the detail from which it is raised. From elsewhere it gets none. */
const CREATION_STAGES: Partial<Record<string, string>> = {
  DispatchdetailviewPage: 'DISPATCH',
  InstallationdetailPage: 'INSTALLATION',
};

interface NewOrder {
  lines: readonly LineValues[];
  caller?: string;
  /** The client's address, if the order is delivered there. Without it, the dealer gets the order. */
  clientAddress?: string;
}

/** The body of `CreateMiscOrder`. */
export function miscOrderRecord(
  site: SiteRecord,
  user: Pick<StoredUser, 'PCode' | 'DEALER_DATA'>,
  order: NewOrder,
) {
  const { lines, caller = '', clientAddress } = order;
  const { DEALER_CODE = '', DEALER_NAME = '' } = dealerOf(site, user) ?? {};
  return {
    SITE_ID: Number(site.SITE_ID),
    MISC_ORDER_ID: 0,
    PRODUCT_DETAILS: lines.map((values) => ({ ...productMembers(values), ...NO_FOLLOW_UP })),
    MISC_ORDER_CREATION_STAGE: CREATION_STAGES[caller] ?? '',
    STORE_NAME: DEALER_NAME,
    ...(clientAddress === undefined
      ? { TYPE_OF_ADDRESS: 'Dealer', CLIENT_ADDRESS: '', DEALER_CODE, DEALER_NAME }
      : { TYPE_OF_ADDRESS: 'Client', CLIENT_ADDRESS: clientAddress, DEALER_CODE: '', DEALER_NAME: '' }),
    CREATED_BY: user.PCode,
  };
}

export type NewMiscOrder = ReturnType<typeof miscOrderRecord>;

interface CorrectedLine {
  id: number;
  values: LineValues;
  loaded: LineValues;
}

/**
 * One line in the body of `EditMiscOrder`. Changed or not, it returns to the desk with the status of a new
 * line, and without the reason for which the order was referred back.
 */
export function miscOrderEditLine(order: MiscOrderRow, { id, values, loaded }: CorrectedLine, PCode: string) {
  const edited = isEdited(values, loaded);
  return {
    ...BLANK_EDIT,
    ...productMembers(values),
    ID: id,
    SITE_ID: Number(order.SITE_ID),
    MISC_ORDER_ID: Number(order.MISC_ORDER_ID),
    CURRENT_STATUS: 'ILF_CREATED' as const,
    CURRENT_STATUS_DATE: backEndMoment(new Date()),
    FORM_EDITED: edited ? 'Yes' : 'No',
    FORM_EDITED_USER: edited ? PCode : '',
    UPDATED_BY: PCode,
  };
}

/** The comment that files an order's evidence. Both builds find it by its third key, `MISC_ORDER_ID`. */
export const evidenceComment = (
  site: CommentedSite,
  MISC_ORDER_ID: Held,
  filing: Pick<SiteFiling, 'page' | 'by' | 'tags'>,
) =>
  siteFileComment(site, {
    ...filing,
    title: MISC_EVIDENCE.COMMENT_TITLE,
    body: MISC_EVIDENCE.COMMENT_BODY,
    keys: { MISC_ORDER_ID, ...pendingKeys(site) },
  });
