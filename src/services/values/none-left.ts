/**
 * Has the compiler report each entry of a form that no request sends. Call it after taking them apart:
 * `const { name, phone, ...others } = entries; noneLeft(others);`
 */
export const noneLeft: (others: Record<string, 'Send this entry, as it would be lost'>) => void = () =>
  undefined;
