/** Numbered lines, below a sub-heading where a card has several such lists. */
interface Section {
  heading?: string;
  lines: readonly string[];
}

export interface TrackingCard {
  heading: string;
  sections: readonly Section[];
}
