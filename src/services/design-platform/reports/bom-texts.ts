import type { BomItem, BomParameters } from '../../records/design/bom';
import { textOf } from '../../values/held';

/** Labels by the name of their parameter, in the order in which they are written. */
type Labels = Record<string, string>;

/** Whether all these parameters are present. An empty text counts as present. */
const has = (parameters: BomParameters, ...names: string[]) =>
  names.every((name) => parameters[name] != null);

function labelled(parameters: BomParameters, labels: Labels): string[] {
  return Object.entries(labels)
    .filter(([name]) => has(parameters, name))
    .map(([name, label]) => label + String(parameters[name]));
}

const orNA = (lines: string[]) => (lines.length ? lines : ['NA']);

function size(parameters: BomParameters, names: string[], times = '*'): string {
  return names.map((name) => String(parameters[name] ?? '-')).join(times);
}

const DIMENSIONS = ['width', 'height', 'depth'];

function carcassLines(name: string, parameters: BomParameters): string[] {
  const sized = (label: string) =>
    has(parameters, ...DIMENSIONS) ? [label + size(parameters, DIMENSIONS)] : [];
  if (!has(parameters, 'KALTO')) return sized('Dim: ');
  if (!has(parameters, 'carcass_material')) return [];
  if (name.includes('KC_')) return sized('Internal Dim: ');
  const labels = {
    carcass_material: 'Carcass Core: ',
    fullyColor: 'FC: ',
    leftPanelColor: 'LC: ',
    rightPanelColor: 'RC: ',
  };
  return [...sized('Dim: '), ...labelled(parameters, labels)];
}

/** The sizes of the doors. On purpose, the blanks around "*" and before ":" differ, here and below. */
function doorSizes(parameters: BomParameters): string[] {
  const door = (number: number | '') => [`2DshutterWidth${number}`, `2DshutterHeight${number}`];
  const numbered = (number: number) => `Door Dim${number}: ${size(parameters, door(number))}`;
  if (has(parameters, ...door(''))) return [`Door Dim : ${size(parameters, door(''), ' * ')}`];
  if (has(parameters, ...door(3))) return [1, 2, 3].map(numbered);
  if (has(parameters, ...door(2))) return [1, 2].map(numbered);
  if (has(parameters, ...door(1))) return [`Door Dim : ${size(parameters, door(1), '* ')}`];
  return [`Door Dim : ${size(parameters, ['width', 'height'])}`];
}

function singleDoor(parameters: BomParameters): string[] {
  const finish = has(parameters, 'drawerDoorFrontColor') ? 'drawerDoorFrontColor' : 'doorFrontColor';
  return [
    ...labelled(parameters, { door_material: 'Core: ', [finish]: 'Finish: ', drawerDoorBackColor: 'Back: ' }),
    ...(parameters.side === 'Right' ? ['Opening: Right'] : []),
    ...(parameters.side === 'Left' ? ['Opening: left'] : []),
  ];
}

const doorLabels = (door: string): Labels => ({
  [`door_material${door}`]: `${door} Core: `,
  [`doorFrontColor${door}`]: `${door} Finish: `,
  [`doorBackColor${door}`]: `${door} Back: `,
});

const tallDoorLabels = (door: string, back: string): Labels => ({
  ...doorLabels(door),
  [`doorFrontBottomColor${door}`]: `${door} Bottom Finish: `,
  [`doorBackBottomColor${door}`]: `${door} Bottom ${back}`,
  [`doorFrontMiddleColor${door}`]: `${door} Middle Finish: `,
  [`doorBackMiddleColor${door}`]: `${door} Middle ${back}`,
});

function splitDoorLabels(parameters: BomParameters): Labels[] {
  if (has(parameters, 'door_materialTop')) return ['Top', 'Bottom'].map(doorLabels);
  return has(parameters, 'door_materialMiddle')
    ? ['Left', 'Right', 'Middle'].map((door) => tallDoorLabels(door, 'Back: '))
    : ['Left', 'Right'].map((door) => tallDoorLabels(door, 'Back : '));
}

function shutterLines(parameters: BomParameters): string[] {
  if (has(parameters, 'door_material')) return [...doorSizes(parameters), ...singleDoor(parameters)];
  if (!has(parameters, 'door_materialLeft') && !has(parameters, 'door_materialTop')) return [];
  const doors = splitDoorLabels(parameters).flatMap((labels) => labelled(parameters, labels));
  return [...doorSizes(parameters), ...doors];
}

const ADD_ONS: Labels = {
  additionalProducts: 'Additional Products: ',
  appliances: 'Appliances: ',
  accessories: 'Accessories: ',
};

function addOnLines(parameters: BomParameters): string[] {
  return Object.entries(ADD_ONS).flatMap(([name, label]) => {
    const entries = parameters[name];
    return Array.isArray(entries) && entries.length ? [label + entries.join(', ')] : [];
  });
}

/** The lines for the three columns of the BOM table that hold lists: carcass, shutter and add-ons. */
export function getBOMTableCacassShutterAddOnString({ name, parameters }: BomItem) {
  return {
    carcasArray: parameters ? orNA(carcassLines(name, parameters)) : [],
    shutterArray: parameters ? orNA(shutterLines(parameters)) : [],
    addONArray: parameters ? orNA(addOnLines(parameters)) : [],
  };
}

export const getBomTableHandleString = ({ parameters }: BomItem) => String(parameters?.handle ?? 'NA');

export function getBOMTableQtyString({ linear, square, quantity }: BomItem): string {
  return textOf([linear, square].find((measure) => Number(measure) > 0) ?? quantity) || '-';
}

/** Every item, each followed by what is placed inside it, to any depth. */
export function flattenBom(items: readonly BomItem[]): BomItem[] {
  return items.flatMap((item) => [item, ...flattenBom(item.children ?? [])]);
}
