/** Why a supervisor visits a site. The names travel, and a site closes only after a visit for each of them. */
export const VISIT_REASONS = [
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
/** The reasons of the technical site check. Stored plans have them with this blank and this small "m". */
export const SITE_CHECK_REASONS = [' check /Final measurement', 'RORI marking'];
