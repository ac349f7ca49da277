const FINISH = { label: 'Finish', placeholder: 'Search Finish.', message: 'Please Select Finish.' };
const CORE = { label: 'Core Material', placeholder: 'Search Core Material.', message: 'Please Select Core.' };
const COLOUR = { label: 'Colour', placeholder: 'Search Colour.', message: 'Please Select Colour.' };
const HANDLE = { label: 'Handle', placeholder: 'Search Handle.', message: 'Please Select Handle.' };
export const RM_SECTIONS = [
    {
        heading: 'Shutter',
        rows: [
            { ...FINISH, field: 'SHUTTER_FINISH', placeholder: 'Search Finish Type.' },
            { ...CORE, field: 'SHUTTER_COREMATERIAL' },
            { ...COLOUR, field: 'SHUTTER_COLOUR' },
            { ...HANDLE, field: 'SHUTTER_HANDLE' },
        ],
    },
    {
        heading: 'Carcass',
        rows: [
            { ...FINISH, field: 'CARCASS_FINISH' },
            { ...CORE, field: 'CARCASS_COREMATERIAL', placeholder: 'Search Core Material' },
            { ...COLOUR, field: 'CARCASS_COLOUR' },
        ],
    },
    {
        heading: 'Open Cabinet',
        isOptional: true,
        rows: [
            { ...FINISH, field: 'OPEN_CABINET_FINISH' },
            { ...CORE, field: 'OPEN_CABINET_CORE_MATERIAL' },
            { ...COLOUR, field: 'OPEN_CABINET_COLOUR' },
            { ...HANDLE, field: 'OPEN_CABINET_HANDLE' },
        ],
    },
];
export const RM_ROWS = RM_SECTIONS.flatMap(({ rows }) => rows);
