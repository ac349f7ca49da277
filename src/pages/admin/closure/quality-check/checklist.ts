const YES_NO = ['Yes', 'No'];

/** An item is answered with "Yes" or "No", unless it brings choices of its own. */
type Item = string | [name: string, choices: string[]];

const ITEMS: Record<string, Record<string, Item[]>> = {
  Finishing: {
    Shutter: [
      'Colour and finish are as ordered',
      'Shade is the same on all shutters',
      'Faces are free of scratches and dents',
      'Edge banding is stuck down all round',
      'Corners are free of chips',
      'Grain runs the same way throughout',
      'Buffers are fitted',
    ],
    Carcass: [
      'Panels are free of damage and swelling',
      'Visible edges are banded',
      'Screw heads are capped',
      'Cut-outs for pipes and wires are neat and sealed',
      'Exposed sides match the shutters',
    ],
    Glass: [
      'Glass is free of cracks and scratches',
      'Edges are polished',
      'Profile corners are closed and free of burrs',
    ],
    Other: [
      'Skirting is free of damage',
      'Counter top joints are filled and polished',
      'Silicone along the wall and the sink is even',
    ],
  },
  Alignment: {
    Shutter: [
      ['Gap between the shutters', ['Even', 'Too wide', 'Too narrow']],
      'Top and bottom edges are in one line',
      'Shutters open fully and close softly',
    ],
    Carcass: [
      'Base units are level',
      'Wall units are level',
      'Tall units are plumb',
      'Units stand as in the approved drawing',
      'Neighbouring units are joined flush',
      'Wall units hang firmly on their brackets',
      'All legs rest on the floor',
      'Shelves rest on all their supports',
      'Back panels sit in their grooves',
    ],
    Glass: [
      'Glass shutters are in line with their neighbours',
      'Glass sits firmly in its profile',
      'Glass shelves are level',
      'Lift-ups stay open at any height',
    ],
    Handles: ['Handles are as ordered', 'Handles are in one line', 'Handles are tight'],
    Channel: [
      'Drawers run smoothly to their full length',
      'Drawers close softly',
      'Drawer fronts are level and evenly spaced',
      'Pull-outs and corner units clear the shutters',
      'Channels are fixed with all their screws',
    ],
    Framing: ['Loft frames are square and flush with the wall'],
    Other: [
      'Fillers close the gaps to the walls',
      'Skirting is straight and clipped on',
      'Chimney is centred above the hob',
      'Built-in appliances sit flush in their units',
    ],
  },
  Cleaning: {
    Shutter: ['Protective film and stickers are removed', 'Glue and pencil marks are wiped off'],
    Carcass: ['Insides are free of dust and offcuts', 'The floor below the units is swept'],
    Channel: ['Channels and hinges are free of sawdust', 'Drawers and baskets are wiped clean'],
  },
  Others: {
    Civil: [
      'Counter top is level and fully supported',
      'Sink is fixed and sealed',
      'Water inlets do not leak',
      'Drain runs freely and does not leak',
      'Wall tiles are complete and grouted',
      'Flooring is complete and undamaged',
      'Electrical points are as in the drawing and work',
      'Gas pipe is routed clear of the drawers',
      'Chimney duct is fitted and its opening sealed',
      'Walls behind the units are dry',
      'Painting and touch-ups are complete',
    ],
  },
};

/** The three texts that together name an item. */
export interface ChecklistItem {
  ITEM_NAME: string;
  ITEM_TYPE: string;
  SUB_ITEM_TYPE: string;
}

export interface Answer extends ChecklistItem {
  REMARK: string;
  NOTES: '';
}

export const CHECKLIST = Object.entries(ITEMS).map(([ITEM_TYPE, groups]) => ({
  name: ITEM_TYPE,
  size: Object.values(groups).flat().length,
  groups: Object.entries(groups).map(([SUB_ITEM_TYPE, items]) => ({
    name: SUB_ITEM_TYPE,
    rows: items.map((entry) => {
      const [ITEM_NAME, choices] = typeof entry === 'string' ? [entry, YES_NO] : entry;
      return { item: { ITEM_NAME, ITEM_TYPE, SUB_ITEM_TYPE }, choices };
    }),
  })),
}));

const NAMING = ['ITEM_NAME', 'ITEM_TYPE', 'SUB_ITEM_TYPE'] as const;

/** Adds the answer to an `item`, or replaces the one that it had. The latest answer stands last. */
export function withAnswer(answers: Answer[], item: ChecklistItem, REMARK: string): Answer[] {
  const others = answers.filter((answer) => NAMING.some((text) => answer[text] !== item[text]));
  return [...others, { ...item, REMARK, NOTES: '' }];
}
