import { digitsPattern, phonePattern, TEN_DIGITS } from '@services/values/patterns';
export const SEARCH_CATEGORIES = [
    {
        VALUE: 'Site Id',
        member: 'SITE_ID',
        inputmode: 'tel',
        checks: (text) => [[digitsPattern.test(text), 'Site Id number cannot accept character as input']],
    },
    { VALUE: 'Customer Name', member: 'CUSTOMER_NAME', inputmode: 'text' },
    {
        VALUE: 'Customer Mobile Number',
        member: 'MOBILE_NUMBER_PRIMARY',
        inputmode: 'tel',
        checks: (text) => [
            [digitsPattern.test(text), 'Mobile number cannot accept character or space as input'],
            [phonePattern.test(text), TEN_DIGITS],
        ],
    },
    { VALUE: 'SQ Name', member: 'SQ_NAME', inputmode: 'text', maxlength: 10 },
];
/** Blanks are searched for like any other text. */
export const searchChecks = ({ category, text }) => [
    [text !== '', 'Search Value field cannot be empty. Please provide a value to search.'],
    ...(category.checks?.(text) ?? []),
];
