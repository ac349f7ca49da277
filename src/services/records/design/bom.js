import { id, list, number, optional, record, text } from '../../requests/reader';
/** They are printed as they come, each by its name. */
const parameters = {
    read: (value) => (typeof value === 'object' && value ? value : undefined),
};
export const bomItem = record({
    serialNumber: id,
    name: text,
    shortDescription: optional(text),
    quantity: optional(id),
    linear: optional(number),
    square: optional(number),
    rate: optional(number),
    parameters: optional(parameters),
    children: optional(list({ read: (value) => bomItem.read(value) })),
});
