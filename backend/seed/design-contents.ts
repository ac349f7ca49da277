// The local planner draws nothing, so all designs have the same contents.
import type { BomItem } from '../../src/services/records/design/bom.ts';
import type { TechCheckProduct } from '../../src/services/records/design/design-project.ts';
import type { Store } from '../store/store.ts';
import { type Drawing, samplePicture } from './drawings.ts';

export const RENDERS: Drawing[] = ['green-kitchen', 'walnut-kitchen', 'blue-kitchen'];

/** The link of a picture that all designs share. */
export function designPicture(store: Store, name: Drawing): string {
  const path = `roderero/designs/${name}.png`;
  store.files.set(path, samplePicture(name));
  return `${store.origin}/store/${path}`;
}

export const TECH_CHECK: TechCheckProduct[] = [
  { productType: 'Wall units', status: true, cabinetType: [{ cabinetType: 'Wall unit 600', status: true }] },
  {
    productType: 'Base units',
    status: false,
    cabinetType: [
      { cabinetType: 'Drawer unit 900', status: true, errors: [] },
      {
        cabinetType: 'Sink unit 900',
        status: false,
        errors: ['The sink is wider than the cabinet', 'A filler is missing towards the wall'],
      },
    ],
  },
];

const carcass = { KALTO: true, carcass_material: 'BWP plywood', fullyColor: 'Frosty White' };
const door = (side: string, colour: string) => ({
  [`door_material${side}`]: 'HDHMR',
  [`doorFrontColor${side}`]: colour,
  [`doorBackColor${side}`]: 'Frosty White',
});
const doorSize = (number: number | '', width: number, height: number) => ({
  [`2DshutterWidth${number}`]: width,
  [`2DshutterHeight${number}`]: height,
});

/** The items of every design, one for each layout of doors. */
// prettier-ignore
export const BOM: BomItem[] = [
  {
    serialNumber: '1', name: 'BU_600', shortDescription: 'Base unit, one door', quantity: 4, rate: 14850,
    parameters: {
      width: 600, height: 720, depth: 560, ...carcass, ...door('', 'Sage Green'), ...doorSize('', 597, 717),
      side: 'Left', handle: 'Profile handle', accessories: ['Cutlery tray', 'Anti-skid mat'],
    },
    children: [
      {
        serialNumber: '1.1', name: 'KC_SHELF_600', shortDescription: 'Shelf', quantity: 4, rate: 920,
        parameters: { width: 564, height: 18, depth: 520, ...carcass },
      },
      { serialNumber: '1.2', name: 'HINGE_110', shortDescription: 'Soft-close hinge', quantity: 8, rate: 340 },
    ],
  },
  {
    serialNumber: '2', name: 'SU_900', shortDescription: 'Sink unit, two doors', quantity: 1, rate: 21400,
    parameters: {
      width: 900, height: 720, depth: 560, ...door('Left', 'Sage Green'), ...door('Right', 'Sage Green'),
      ...doorSize(1, 447, 717), ...doorSize(2, 447, 717), handle: 'Profile handle',
    },
  },
  {
    serialNumber: '3', name: 'TU_600', shortDescription: 'Tall unit for an oven', quantity: 1, rate: 46200,
    parameters: {
      width: 600, height: 2100, depth: 560, ...carcass, ...door('Top', 'Ivory'), ...door('Bottom', 'Sage Green'),
      ...doorSize(1, 597, 717), appliances: ['Built-in oven'],
    },
  },
  {
    serialNumber: '4', name: 'WU_1350', shortDescription: 'Wall unit, three doors', quantity: 2, rate: 24750,
    parameters: {
      width: 1350, height: 720, depth: 320, ...door('Left', 'Ivory'), ...door('Right', 'Ivory'),
      ...door('Middle', 'Fluted glass'), ...doorSize(1, 447, 717), ...doorSize(2, 447, 717), ...doorSize(3, 447, 717),
    },
  },
  { serialNumber: '5', name: 'SKIRTING', shortDescription: 'Aluminium skirting', quantity: 1, linear: 4.2, rate: 3900 },
];
