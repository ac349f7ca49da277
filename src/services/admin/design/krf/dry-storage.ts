import type { Answers } from './krf-record';
import {
  entriesOf,
  ifWanted,
  line,
  neededIf,
  optional,
  type Question,
  type Section,
  select,
  size,
  text,
  ticks,
  yesNo,
} from './questions';

/** The small appliances, and the keys of their sizes. */
const APPLIANCES = {
  Mixer: 'Mixer_Size',
  Juicer: 'Juicer_Size',
  Toaster: 'Toaster_Size',
  'Food Processor': 'Food_Processor_Size',
  'Rice Cooker': 'Rice_Cooker_Size',
};

const ticked = ({ Small_Applicances }: Answers) => entriesOf(Small_Applicances);

const smallAppliances: Question = {
  ...optional(
    ticks(
      'Small_Applicances',
      'Which of these do you use, and how big are they?',
      ...Object.keys(APPLIANCES),
    ),
  ),
  sizes: Object.entries(APPLIANCES).map(([name, key]) =>
    neededIf((answers) => ticked(answers).includes(name), size(key, `${name} Size`)),
  ),
};

const anyTicked = (answers: Answers) => ticked(answers).length > 0;

/** Marks a question that must be answered only once a small appliance is ticked. */
const detail = (question: Question) => neededIf(anyTicked, question);

/** Clears the size of an appliance that is no longer ticked. */
function afterAnswer(_key: string, answers: Answers, before: Answers): Answers {
  const unticked = ticked(before).filter((name) => !ticked(answers).includes(name));
  return Object.fromEntries(unticked.map((name) => [APPLIANCES[name as keyof typeof APPLIANCES], 0]));
}

// prettier-ignore
export const DRY_ZONE: Section = {
  name: 'Dry Storage',
  groups: [
    { heading: 'Refrigerator', rows: [
      [
        select('Referigerator', 'Your existing refrigerator or a new one?', 'Existing', 'New'),
        select('ReferigeratorType', 'Refrigerator Type', 'Build in', 'New'),
        size('Size', 'Refrigerator Size'),
        yesNo('waterInlet', 'Does it need a water inlet?'),
        select('DoorOpeningOftheRefrigerator', 'Which way does its door open?', 'Left to Right', 'Right to Left', 'Both Sides'),
      ],
    ] },
    { heading: 'Microwave, oven and tall cabinet', rows: [
      ifWanted('Microwave', 'Do you want a microwave?',
        select('MicrowaveType', 'Microwave Type', 'Build in', 'New'),
        size('MicrowaveSize', 'Microwave Size'),
        optional(text('Microwave_Model_Preference', 'Which model do you prefer?'))),
      ifWanted('Oven', 'Do you want an oven?', select('Oven_Type', 'Oven Type', 'Build in', 'Stand Alone')),
      ifWanted('Tall_Cabinet', 'Do you want a tall cabinet?',
        select('Tall_Cabinet_Type', 'Tall Cabinet Type', 'Half Tall', 'Full Tall'),
        text('Tall_Cabinet_Accessories', 'Which accessories should it have?')),
    ] },
    { heading: 'Small appliances', rows: [
      [smallAppliances],
      [
        detail(line('Small_Appliances_Placement_Preference', 'Where should the small appliances go?')),
        optional(line('Any_Other_Applicances', 'Any other appliance')),
        neededIf((answers) => anyTicked(answers) && !!answers['Any_Other_Applicances'], size('Any_Other_Applicances_Size', 'Size of that appliance')),
      ],
    ] },
    { heading: 'Crockery, provisions and mandir', rows: [
      [
        select('CrockeryProvision', 'In which cabinet should the crockery go?', 'Tall', 'Bose', 'Wall'),
        select('TypeOfFinish', 'Which type of finish?', 'Plain', 'Glass'),
      ],
      ifWanted('ProvisionFor_onions_potatoes_coconuts', 'A place for onions, potatoes and coconuts?',
        detail(text('PreferenceOfPlacement', 'Where should they go?'))),
      ifWanted('PlaceOfWorship_mandir', 'Do you want a place of worship (mandir)?',
        detail(size('mandirSize', 'Size')),
        detail(text('PreferenceOfLocation', 'Where should the mandir be?'))),
    ] },
    { heading: 'Loft and ceiling', rows: [
      ifWanted('Loft', 'Do you want a loft?',
        detail(select('LoftTypes', 'Loft types', 'Formal', 'Modular Cabinet')),
        detail(select('LoftSides', 'Loft sides', '1 Side', '2 Side', '3 Side')),
        detail(size('LoftSize', 'Size'))),
      [yesNo('FalseCelling', 'Is there a false ceiling?'), select('LoftOpening', 'Loft opening', 'Top', 'Side')],
    ] },
  ],
  afterAnswer,
};
