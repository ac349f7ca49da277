export const DISPATCHES = Array.from({ length: 3 }, () => ({ id: '0087393', date: '15-Nov-2020 ' }));
const BLANK_LINES = [' 1. ', ' 2. ', ' 3. ', ' 4. '];
const card = (heading, lines = BLANK_LINES) => ({ heading, sections: [{ lines }] });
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
};
