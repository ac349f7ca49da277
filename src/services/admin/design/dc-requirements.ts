/** Something that the design centre can be asked for. `text` is how the request names it. */
export interface Requirement {
  label: string;
  text: string;
}

export const REQUIREMENT_GROUPS: readonly { heading: string; items: readonly Requirement[] }[] = [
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

/** The ticked items after a tap on one. Only one group can have ticks, so a tap clears the other. */
export function toggled(ticked: readonly Requirement[], tapped: Requirement): Requirement[] {
  const group = REQUIREMENT_GROUPS.find(({ items }) => items.includes(tapped));
  return group?.items.filter((item) => ticked.includes(item) !== (item === tapped)) ?? [];
}

export const requirementText = (ticked: readonly Requirement[]) => ticked.map(({ text }) => text).join('');
