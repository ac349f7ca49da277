const pickerFormat = (dateInput: string) => ({
  parse: { dateInput },
  display: {
    dateInput,
    monthYearLabel: 'MMM yyyy',
    dateA11yLabel: 'MMMM d, yyyy',
    monthYearA11yLabel: 'MMMM yyyy',
  },
});

/** How a screen's date fields read and show dates, as date-fns patterns. */
export type DatePickerFormat = ReturnType<typeof pickerFormat>;

export const DATE_PICKER_FORMATS = {
  slashes: { ...pickerFormat('dd/MMM/yyyy'), parse: { dateInput: 'dd/MM/yyyy' } },
  'numeric-month': pickerFormat('dd-MM-yyyy'),
  'month-first': pickerFormat('MMM dd, yyyy'),
  'short-month': pickerFormat('dd-MMM-yyyy'),
};
