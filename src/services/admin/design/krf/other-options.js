import { followed, ifWanted, labelledList, line, optional, part, select, size, text, ticks, } from './questions';
// prettier-ignore
export const OTHER = {
    name: 'Other Options',
    groups: [
        { heading: 'Cabinets', rows: [
                [
                    select('CornerOptionsAccessories', 'Which corner would you like?', 'Blind Corner', 'L corner'),
                    ...followed(select('WallCabinetOperating', 'How should the wall cabinets open?', 'Top opening', 'Side opening'), 'Top opening', text('preferenceOfplacement', 'Where should the top-opening cabinets go?')),
                ],
                [
                    select('WallCabinetHeight', 'How high should the wall cabinets be?', '600 mm', '700 mm'),
                    select('CarcassMaterial', 'Which carcass material?', 'Marine Ply', 'MDF'),
                    optional(text('CombinationDetails', 'Combination details')),
                ],
                ifWanted('LightRequired', 'Do you want lights?', ticks('PlaceForlight', 'Where should the lights go?', 'Base cabinets', 'Pelmet light', 'Inside wall cabinets')),
            ] },
        { heading: 'Shutters, handles and counter', rows: [
                [
                    part('OT_SFT_BaseCabinet', 'Shutter finish of the base cabinets'),
                    part('OT_SFT_WallCabinet', 'Shutter finish of the wall cabinets'),
                    part('OT_SCP_BaseCabinet', 'Shutter colour of the base cabinets'),
                    part('OT_SCP_WallCabinet', 'Shutter colour of the wall cabinets'),
                ],
                [
                    part('OT_HOS_InBase', 'Handles of the base cabinets'),
                    part('OT_HOS_InWall', 'Handles of the wall cabinets'),
                    part('OT_HOS_InLoft', 'Handles of the loft'),
                ],
                [line('SelectCounterMaterial', 'Counter material'), line('SelectColour', 'Counter colour')],
            ] },
        { heading: 'Appliances', rows: [
                ifWanted('Geyser', 'Do you want a geyser?', size('Size', 'Geyser Size')),
                ifWanted('WashingMachine', 'Do you want a washing machine?', select('Fixture', 'Fixture', 'Open', 'Build-in'), select('Type', 'Washing Machine Type', 'Top Loading', 'Front Loading'), size('washingMachineSize', 'Washing Machine Size')),
                ifWanted('Dryer', 'Do you want a dryer?', size('DryerSize', 'Dryer Size')),
                ifWanted('Dishwasher', 'Do you want a dishwasher?', select('DishwasherType', 'Dishwasher Type', 'Stand Alone', 'Build-in'), size('DishwasherSize', 'Dishwasher Size'), text('DishwasherCombinationDetails', 'What should it be combined with?')),
                ifWanted('WetGrinder', 'Do you use a wet grinder?', size('wetGrinderSize', 'Wet Grinder Size'), text('PreferenceOfStorage', 'Where should the wet grinder be kept?')),
                ifWanted('Wine_Cooler', 'Do you want a wine cooler?', size('Wine_Cooler_Size', 'Wine Cooler Size'), text('Wine_Cooler_Zivav_Model_Selected', 'Which Zivav model have you chosen?')),
                ifWanted('Flour_Mill', 'Do you use a flour mill?', size('Flour_Mill_Size', 'Flour Mill Size'), text('Preference_Storage_Flour_Mill', 'Where should the flour mill be kept?')),
                ifWanted('RequirenmentOfcoconutGrater', 'Do you need a coconut grater?', size('coconutGraterSize', 'Coconut Grater Size'), text('coconutGraterPreferenceOfplacement', 'Where should the coconut grater go?')),
            ] },
        { heading: 'Anything else', rows: [[text('OtherRequirenments', 'Other Requirements')]] },
    ],
    joined: [
        labelledList('Shutter_finish_Type', { 'Base Cabinet': 'OT_SFT_BaseCabinet', 'Wall Cabinet': 'OT_SFT_WallCabinet' }),
        labelledList('Shutter_color_preference', { 'Base Cabinet': 'OT_SCP_BaseCabinet', 'Wall Cabinet': 'OT_SCP_WallCabinet' }),
        labelledList('HandleOptionSelected', { 'In Base': 'OT_HOS_InBase', 'In Wall': 'OT_HOS_InWall', 'In Loft': 'OT_HOS_InLoft' }),
    ],
    kept: ['BaseCabinet', 'WallCabinet', 'SelectBaseCabinet'],
};
