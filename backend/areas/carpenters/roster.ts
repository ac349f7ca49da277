import type { CarpenterRecord } from '../../../src/services/records/carpenters/carpenter.ts';
import { day } from '../../dates.ts';
import { table } from '../../store/store.ts';

/** A carpenter without his visits, which are stored with all other planned visits. */
export type StoredCarpenter = Omit<CarpenterRecord, 'CARPENTER_VISIT_DONE'>;

export const SUPERVISOR = 'P1002';

const PEOPLE: [name: string, helpers: string[], city: string, createdBy?: string][] = [
  ['Ramesh Suthar', ['Mukesh Jangid'], 'Pune'],
  ['Salim Ansari', [], 'Pune'],
  ['Dinesh Vishwakarma', ['Raju Kamble', 'Sonu Prajapati'], 'Pimpri'],
  ['Gurmeet Singh', ['Balwant Rai'], 'Pune'],
  ['Joseph Fernandes', [], ''],
  // Registered by the operations manager, so that only a search finds him.
  ['Imran Shaikh', ['Arif Pathan'], 'Satara', 'P1011'],
];

/** Every carpenter, oldest first, from id 301 on. */
export const roster = table((): StoredCarpenter[] =>
  PEOPLE.map(([name, helpers, city, CREATED_BY = SUPERVISOR], index) => ({
    CARPENTER_ID: 301 + index,
    CARPENTER_NAME: name,
    CARPENTER_MOBILE: String(9822041301 + index * 1117),
    CARPENTER_ADDRESS: `${14 + index * 9}, Timber Market Road, ${city || 'Chakan'}`,
    CARPENTER_EMAIL: `${name.toLowerCase().replace(' ', '.')}@example.com`,
    CARPENTER_JOINING_DATE: `${day(-1400 + index * 190)} 00:00:00`,
    CARPENTER_TYPE: index % 2 ? 'Vendor' : 'Zivav Carpenter',
    CARPENTER_CITY: city,
    CARPENTER_STATE: city && 'Maharashtra',
    CARPENTER_IMAGE_UPLOAD: '',
    HELPER_ASSIGNED: helpers.map((HELPER_NAME, position) => ({
      HELPER_NAME,
      HELPER_MOBILE: String(9765310420 + index * 2311 + position * 97),
      HELPER_IDTYPE: 'Aadhar Card',
      HELPER_IMAGE: [],
    })),
    CREATED_BY,
  })),
);
