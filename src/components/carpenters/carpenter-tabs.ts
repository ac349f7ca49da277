export type Owner = 'carpenter' | 'helper';

export const CARPENTER_TABS: readonly { value: Owner; label: string }[] = [
  { value: 'carpenter', label: 'Carpenter Details' },
  { value: 'helper', label: 'Helper Details' },
];
