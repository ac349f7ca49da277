/** The ticked items after a tap on one item's box, in the order in which they were ticked. */
export const withTick = (ticked, item, isTicked) => isTicked ? [...ticked, item] : ticked.filter((other) => other !== item);
