// Written so that no text makes it backtrack: a run of letters can be matched in one way only.
export const emailPattern = /^[a-z0-9]+(?:[._%+-][a-z0-9]+)*@[a-z0-9-]+(?:\.[a-z]{2,})+$/i;

export const numberPattern = /^\d+$/;

/** Despite its name it tests a stored age, so it must not ask for ten digits. */
export const newPhoneNoRegex = numberPattern;
