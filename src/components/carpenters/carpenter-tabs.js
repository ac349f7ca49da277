export const CARPENTER_TABS = [
    { value: 'carpenter', label: 'Carpenter Details' },
    { value: 'helper', label: 'Helper Details' },
];
