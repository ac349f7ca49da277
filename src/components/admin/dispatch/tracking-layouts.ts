/** Numbered lines, below a sub-heading where a card has several such lists. */
interface Section {
  heading?: string;
  lines: readonly string[];
}

/** What one of the tracking screens shows. No service tells where an order is, so the texts of its cards are fixed. */
export interface TrackingLayout {
  title: string;
  menu?: readonly { label: string; opens: 'MainOrderDispatchListPage' | 'MiscOrderDispatchListPage' }[];
  /** Shows the site's dispatches, each of which opens this screen. */
  dispatchesOpen?: 'TrackkitchenPage' | 'TrackmiscPage';
  cards?: readonly { heading: string; sections: readonly Section[] }[];
}

const BLANK_LINES = [' 1. ', ' 2. ', ' 3. ', ' 4. '];

const card = (heading: string, lines = BLANK_LINES) => ({ heading, sections: [{ lines }] });

const PACKET = card(' Packet  Detail', [' 1.  Box Id ', ' 2. *', ' 3. *', ' 4. *']);

export const TRACKING = {
  menu: {
    title: 'Track Order',
    menu: [
      { label: 'Main Order', opens: 'MainOrderDispatchListPage' },
      { label: 'Track Miscellaneous Orders', opens: 'MiscOrderDispatchListPage' },
    ],
  },
  mainDispatches: { title: 'Select Dispatch', dispatchesOpen: 'TrackkitchenPage' },
  miscDispatches: { title: 'Select Dispatch', dispatchesOpen: 'TrackmiscPage' },
  mainOrder: {
    title: 'Main Order',
    cards: [
      card(' Deliver Partner Detail', [' 1.  Partner Id ', ' 2. *', ' 3. *', ' 4. ']),
      PACKET,
      {
        heading: ' Dispatch  Detail',
        sections: ['Dispatch Insturction', 'Docket Details', 'Packagin Instruction'].map((heading) => ({
          heading,
          lines: BLANK_LINES,
        })),
      },
    ],
  },
  miscOrder: {
    title: 'Track Miscellenous Orders',
    cards: [card('Delivery Partner Detail', [' 1.  Box Id ', ' 2. *', ' 3. *', ' 4. ']), PACKET],
  },
  docket: {
    title: 'Dispatch Details',
    cards: [card('Dispatch Instructions'), card('Docket Details'), card('Packaging Instructions')],
  },
} satisfies Record<string, TrackingLayout>;
