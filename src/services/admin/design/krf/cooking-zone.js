import { count, followed, ifWanted, line, optional, pair, radio, select, size, } from './questions';
// prettier-ignore
export const COOKING_ZONE = {
    name: 'Cooking Zone',
    groups: [
        { heading: 'Household', rows: [
                [count('CZq1', 'How many adults do you cook for?'), optional(count('CZq1_1', 'And how many children?'))],
            ] },
        { heading: 'Burner and chimney', rows: [
                [
                    ...followed(radio('CZans1', 'Your existing burner or a new one?', 'Existing', 'New'), 'New', select('CZans1_1', 'If New', 'Cooking Range', 'Cooktop', 'Induction', 'Hob')),
                    count('NoOfBurners', 'How many burners?'),
                    size('BurnerSize', 'Burner Size'),
                ],
                ifWanted('Chimney', 'Do you want a chimney?', radio('Type', 'A new chimney or your existing one?', 'New', 'Existing'), size('ChimneySize', 'Chimney Size')),
            ] },
        { heading: 'Storage', rows: [
                [
                    select('MasalaStorage', 'Where should the masalas go?', 'Spice Pullout (L)', 'Spice Pullout (R)', 'Drawer', 'Wall Cabinets'),
                    line('MasalaStorageComment', 'Remarks on the masala storage'),
                    select('CutleryPlacement', 'Where should the cutlery go?', 'Below Cooking', 'Left of cooking', 'Right of cooking', 'Wall Cabinets'),
                    line('CutleryPlacementComment', 'Remarks on the cutlery'),
                ],
                [
                    select('GrainStorage', 'How do you stock grain?', 'Yearly', 'Monthly'),
                    count('GrainContainerCount', 'How many grain containers?'),
                    size('GrainContainerSize', 'Grain Container Size'),
                ],
                followed(select('GasStorage', 'How is your gas supplied?', 'Pipeline (In Kitchen)', 'Pipeline (Outside Kitchen)', 'Cylinders'), 'Cylinders', count('GasCylindersNo', 'No. of Cylinders')),
            ] },
    ],
    joined: [pair('NumberOfpeople', 'CZq1', 'CZq1_1'), pair('PreferenceOfBurner', 'CZans1', 'CZans1_1')],
    afterAnswer: (key, answers) => (key === 'Chimney' ? radioChecked(answers) : undefined),
    beforeSave: ({ CZans1 }) => (CZans1 === 'Existing' ? { CZans1_1: '' } : undefined),
};
function radioChecked({ Chimney }) {
    return Chimney === 'No' ? { Type: '', ChimneySize: '0' } : undefined;
}
