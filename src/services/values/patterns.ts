// Written so that no text makes it backtrack: a run of letters can be matched in one way only.
export const emailPattern = /^[a-z0-9]+(?:[._%+-][a-z0-9]+)*@[a-z0-9-]+(?:\.[a-z]{2,})+$/i;

export const numberPattern = /^\d+$/;

/** As `numberPattern`, but an empty text passes. */
export const digitsPattern = /^\d*$/;

/**
 * Rupees as typed. Blanks pass, since they count as a missing amount and not as a wrong one.
 * Fifteen digits are what a number holds exactly; some hundreds would be saved as null.
 */
export const amountPattern = /^\s*(\d{1,15}(\.\d*)?\s*)?$/;
export const INVALID_AMOUNT = 'Please Enter Valid Amount.';

/** Despite its name it tests a stored age, so it must not ask for ten digits. */
export const newPhoneNoRegex = numberPattern;
