import type { Area } from '../../../area.ts';
import { findPayments, storePayment } from '../../book-kitchen/payment-details.ts';

export const adminPayments: Area = {
  operations: {
    'POST /api/main/GET_PAYMENT_DETAILS': findPayments,

    // The 30% payment, its dispatch instruction and the planned date share one row. Each form sends the
    // members of the others empty, and that must not overwrite them.
    'POST /api/main/CREATE_PAYMENT_DETAILS': storePayment(
      (field, value) => field !== 'SITE_ID' && value !== '' && value !== 0,
    ),
  },
};
