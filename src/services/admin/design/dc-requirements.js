export const REQUIREMENT_GROUPS = [
    {
        heading: 'Design from scratch',
        items: [
            { label: 'RORI drawing', text: 'Design from scratch-RORI drawing, ' },
            { label: '3D rendering', text: 'Design from scratch-3D rendering, ' },
        ],
    },
    {
        heading: 'Design validation',
        items: [
            { label: '.Kit file', text: 'Design validation-Kit file, ' },
            { label: 'RORI drawing', text: 'Design validation-RORI drawing, ' },
            { label: '3D rendering', text: 'Design validation-3D rendering' },
        ],
    },
];
/** The ticks after a tap on an item, in the list's order. They stand in one group only. */
export function toggled(ticked, tapped) {
    const group = REQUIREMENT_GROUPS.find(({ items }) => items.includes(tapped));
    return group?.items.filter((item) => ticked.includes(item) !== (item === tapped)) ?? [];
}
export const requirementText = (ticked) => ticked.map(({ text }) => text).join('');
