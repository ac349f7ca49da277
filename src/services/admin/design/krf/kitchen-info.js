import { count, select, text, yesNo } from './questions';
// prettier-ignore
export const KITCHEN_INFO = {
    name: 'Kitchen Info',
    groups: [
        { heading: 'Home and kitchen', rows: [
                [
                    yesNo('wardrobe', 'Would you like a wardrobe as well?'),
                    select('KitchenIn', 'Is it a new property or a renovation?', 'New Property', 'Renovation'),
                    select('TypeOfHome', 'What kind of home is it?', 'Permanent', 'Rented', 'To be given for rent', 'Holiday Home'),
                    select('TypeOfKitchen', 'What kind of kitchen do you want?', 'Modular', 'New Civil', 'Existin Civil', 'Only Component'),
                    count('kitchneDeliveryPeriod', 'Within how many days should it be delivered?'),
                ],
            ] },
        { heading: 'Your wishes', rows: [
                [text('kitchneOtherSpecificsChnage', 'What would you change about your present kitchen?')],
                [text('kitchneOtherSpecificsKeep', 'What would you like to keep?')],
                [text('kitchneOtherSpecifics', 'Is there anything else we should know?')],
            ] },
    ],
};
