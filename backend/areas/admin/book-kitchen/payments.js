import { findPayments, storePayment } from "../../book-kitchen/payment-details.js";
export const adminPayments = {
    operations: {
        'POST /api/main/GET_PAYMENT_DETAILS': findPayments,
        // Payment, dispatch instruction and planned date share the 30% row, and each sends the others' members empty.
        'POST /api/main/CREATE_PAYMENT_DETAILS': storePayment((field, value) => field !== 'SITE_ID' && value !== '' && value !== 0),
    },
};
