// Written so that no text makes it backtrack: a run of letters can be matched in one way only.
export const emailPattern = /^[a-z0-9]+(?:[._%+-][a-z0-9]+)*@[a-z0-9-]+(?:\.[a-z]{2,})+$/i;

export const numberPattern = /^\d+$/;

/** As `numberPattern`, but an empty text passes. */
export const digitsPattern = /^\d*$/;

/** For the administrator build. Forms of the field app use the rule `digits`. */
export const phonePattern = /^\d{10}$/;
export const TEN_DIGITS = 'Mobile Number should be of 10 digits';

/** "+91 98220 45671" and "098220-45671" give "9822045671", as the services know it; any other text stays. */
export function plainMobile(text: string): string {
  const digits = text.replace(/[\s().\p{Pd}\p{Cf}]/gu, '');
  return /^(?:(?:\+|0{0,2})91)?0?([6-9]\d{9})$/.exec(digits)?.[1] ?? text;
}

/** A size or a discount as people type it. An empty text passes too. For amounts, use `readAmount`. */
export const decimalPattern = /^\s*(\d{1,15}(\.\d*)?\s*)?$/;

/** Despite its name it tests a stored age, so it must not ask for ten digits. */
export const newPhoneNoRegex = numberPattern;
