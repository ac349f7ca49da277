/**
 * Ends the taking apart of a form's entries: `const { name, phone, ...others } = entries; noneLeft(others);`
 * So an entry that nobody sends doesn't compile.
 */
export const noneLeft: (others: Record<string, never>) => void = () => undefined;
