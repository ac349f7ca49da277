/** The questions of the job completion form. They are sent word for word, spelling mistakes included. */
export const JOB_CHECKS = [
  'Kitchen/wardrobe installed on site is as per approved drawing ?',
  'Warranty tag Fixed & Service bookelet given ?',
  'Demo of kitchen Appliances Provided ?',
  'Civil By Client Done ?',
  'Cleaning done (subject to scope of work left ) ?',
];
