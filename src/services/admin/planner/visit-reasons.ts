/** Why a supervisor visits a site. A site can be closed only after a visit for each of these reasons. */
export const VISIT_REASONS: readonly string[] = [
  'ISM',
  'RORI Marking',
  'Final Measurement',
  'RORI Check',
  'Installation',
  'MISC Installation',
  'QC',
  'Handover/JCF',
  'Complaint',
  'Service',
  'Travel',
  'Store Visit',
  'Site Status Check(If ready to install)',
  'Material Checking',
  'During Installation(3 day/4 day)',
];

/** The reasons of the technical site check. Stored plans also have the first blank and the small "m". */
export const SITE_CHECK_REASONS: readonly string[] = [' check /Final measurement', 'RORI marking'];
