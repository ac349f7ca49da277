/** The ticked items after a tap on one item's box, in the order in which they were ticked. */
export const withTick = <Item>(ticked: readonly Item[], item: Item, isTicked: boolean): Item[] =>
  isTicked ? [...ticked, item] : ticked.filter((other) => other !== item);
