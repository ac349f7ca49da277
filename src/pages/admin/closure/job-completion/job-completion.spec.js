import { expect, it } from 'vitest';
import { jobCompletionRecord } from './job-completion';
it.each([
    ['Modular', 'Modular', ''],
    ['Wardrobe', '', 'Wardrobe'],
    ['Fitted-Furniture(Zorez)', '', 'Fitted-Furniture(Zorez)'],
])('files a "%s" as kitchen "%s" and wardrobe "%s"', (PROJECT_TYPE, KITCHEN_TYPE, WARDROBE_TYPE) => {
    const record = jobCompletionRecord({ SITE_ID: '7', PROJECT_TYPE }, { checks: [], references: [] }, {});
    expect(record).toMatchObject({
        KITCHEN_TYPE,
        WARDROBE_TYPE,
        REFERENCE_NAME_1: '',
        REFERENCE_CONTACT_5: '',
    });
});
