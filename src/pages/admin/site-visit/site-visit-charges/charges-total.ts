import { type Held, textOf } from '@services/values/held';

const amountOf = (value: Held) => Number.parseFloat(textOf(value)) || 0;

/** The money received so far with the charges, to the paisa. What is absent or empty counts as 0. */
export const chargesTotal = (received: Held, charges: string): number =>
  Number((amountOf(received) + amountOf(charges)).toFixed(2));
