import { count, ifWanted, line, neededIf, optional, select, size, text, yesNo, } from './questions';
// prettier-ignore
export const WET_ZONE = {
    name: 'Wet Zone',
    groups: [
        { heading: 'Sink', rows: [
                [
                    select('Sink', 'Which sink would you like?', 'Single', 'Double', 'bowl'),
                    neededIf(({ Sink_AnyOther }) => !Sink_AnyOther, select('Sink_Type', 'With or without a drain?', 'With drain', 'without drain')),
                    optional(line('Sink_AnyOther', 'Any other type of sink')),
                    size('Sink_Size', 'Sink Size'),
                ],
                [
                    yesNo('Space_For_waste_Crusher_Required', 'Do you need space for a waste crusher?'),
                    line('PreferenceOfdustbin', 'Where should the dustbin go?'),
                    line('PreferenceOfDetergentStorage', 'Where should the detergents go?'),
                ],
            ] },
        { heading: 'Dishes and utensils', rows: [
                ifWanted('Cup_soucerProvision', 'Do you need a place for cups and saucers?', text('cup_soucerPreference', 'How would you like to keep them?')),
                [
                    count('NoOfthalis', 'How many thalis?'),
                    count('NoOfPlates', 'How many plates?'),
                    line('SizeOfBiggestThali_Plate', 'How big is the biggest thali or plate?'),
                ],
                [
                    select('ThaliPlacement', 'Where should the thalis go?', 'Thali basket', 'Nova pro attachment', 'Dish rack sink'),
                    select('CookingUtensilsStorage', 'Where should the cooking utensils go?', 'SS Basket with Telt', 'Nova with wooden bottom and back', 'Dish rack sink'),
                ],
            ] },
        { heading: 'Drinking water', rows: [
                ifWanted('AquaGuard', 'Do you want an aqua guard?', select('Type', 'Aqua Guard Type', 'RO', 'UV'), size('AquGuardSize', 'Size')),
                ifWanted('WaterPot', 'Do you keep a water pot?', size('waterPotSize', 'Size')),
            ] },
    ],
};
