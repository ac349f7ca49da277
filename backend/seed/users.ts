import type { User } from '../store/users.ts';

export const PASSWORD = 'kitchen123';

export const DEALERS: Record<
  string,
  { name: string; city: string; state: string; pincode: string; at: string }
> = {
  DL001: {
    name: 'Shree Modular Kitchens',
    city: 'Pune',
    state: 'Maharashtra',
    pincode: '411045',
    at: '18.559,73.7868',
  },
  DL002: {
    name: 'Nandi Home Studio',
    city: 'Bengaluru',
    state: 'Karnataka',
    pincode: '560034',
    at: '12.9352,77.6245',
  },
  // Some dealers have no name in the services.
  DL003: { name: '', city: 'Jaipur', state: 'Rajasthan', pincode: '302017', at: '26.8549,75.8243' },
};

const EVERY_DEALER = Object.keys(DEALERS);

const PEOPLE: [designation: string, name: string, dealers?: string[]][] = [
  ['DESIGNER', 'Ananya Deshpande', EVERY_DEALER],
  ['SUPERVISOR', 'Rohit Pawar', ['DL001', 'DL002']],
  ['DNO', 'Meera Iyer', EVERY_DEALER],
  ['D&O', 'Vikram Sethi', EVERY_DEALER],
  ['RM', 'Farhan Qureshi'],
  ['ZOREZ_DESIGNER', 'Ishita Banerjee'],
  ['ZOREZ_CVT', 'Karthik Menon'],
  ['OLD_ZAZA_DESIGNER', 'Pooja Bhatt'],
  ['OLD_ZAZA_SUPERVISOR', 'Suresh Yadav'],
  ['ADMIN', 'Nisha Kapoor', ['All', ...EVERY_DEALER]],
  ['MANAGER_OPERATIONS', 'Arvind Rao', EVERY_DEALER],
  ['ORDER_LOGGING_EXECUTIVE', 'Sneha Pillai', EVERY_DEALER],
  ['SR.ORDER_LOGGING_EXECUTIVE', 'Manoj Tiwari', EVERY_DEALER],
  ['MISC_ORDER_LOGGER', 'Divya Shetty', EVERY_DEALER],
  ['DC_MANAGER', 'Harpreet Gill', EVERY_DEALER],
  ['DC_DESIGNER', 'Tanvi Sawant', EVERY_DEALER],
  ['TECH_CHECK_MANAGER', 'Gautam Bose', EVERY_DEALER],
  ['TECH_CHECK_EXECUTIVE', 'Lakshmi Nair', EVERY_DEALER],
  // A colleague of P1001, whose leads show when "My Leads" is off.
  ['DESIGNER', 'Sameer Joshi'],
  ['DC_DESIGNER', 'Aditya Ranade', EVERY_DEALER],
  ['TECH_CHECK_EXECUTIVE', 'Bhaskar Reddy', EVERY_DEALER],
];

/** The users, with ids from P1001 on. Seeds and tests use these ids, so a new user has to come last. */
export function seedUsers(): User[] {
  return PEOPLE.map(([DESIGNATION, name, dealers = ['DL001']], index) => {
    const [FIRST_NAME = '', LAST_NAME = ''] = name.split(' ');
    return { USERNAME: `P${1001 + index}`, password: PASSWORD, FIRST_NAME, LAST_NAME, DESIGNATION, dealers };
  });
}
