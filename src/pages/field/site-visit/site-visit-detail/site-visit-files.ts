import type { PictureKind } from '@components/documents/pictures/lead-pictures';
import { isIos } from '@services/device/platform';

function documents(eventType: string, name: string): PictureKind {
  return {
    eventType,
    takes: 'documents',
    inUserFolder: isIos,
    deletion: {
      question: `Are you sure you want to delete the ${name} file?`,
      toast: `${name} Document Deleted Successfully.`,
    },
  };
}

/** What is brought back from a site: its measurements, pictures of it, and the customer's requirement form. */
export const SITE_VISIT_FILES = {
  kinds: {
    kitchen: documents('SITE_VISIT_KITCHEN_MEASUREMENT', 'Kitchen Measurement'),
    'site-condition': { eventType: 'SITE_VISIT_SITE_CONDITION', takes: 'pictures' },
    krf: documents('SITE_VISIT_KRF', 'KRF'),
  },
  repairQuestion:
    'Invalid image data found !\nClick YES to fix it now,\nClick NO to raise the issue with zivav team separately',
} as const;

export const FILE_SECTIONS = [
  { kind: 'kitchen', heading: 'Kitchen Measurement', inputId: 'kitchen-mes-img' },
  { kind: 'site-condition', heading: 'Site Condition', inputId: 'site-condition-img' },
  { kind: 'krf', heading: 'KRF', inputId: 'krf-img' },
] as const;
