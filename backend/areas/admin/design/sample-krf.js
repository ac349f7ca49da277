/** A requirement form with every section complete. */
// prettier-ignore
export const SAMPLE_KRF = {
    KITCHEN_INFO: [{
            wardrobe: 'No', KitchenIn: 'New Property', TypeOfHome: 'Permanent', TypeOfKitchen: 'Modular',
            kitchneDeliveryPeriod: '45', kitchneOtherSpecificsChnage: 'More drawers, and no open shelves',
            kitchneOtherSpecificsKeep: 'The sink below the window', kitchneOtherSpecifics: 'The cook is left-handed',
        }],
    COOKING_ZONE: [{
            NumberOfpeople: '4_2', PreferenceOfBurner: 'New_Hob', NoOfBurners: '4', BurnerSize: '75 cm', Chimney: 'Yes',
            Type: 'New', ChimneySize: '90 cm', MasalaStorage: 'Spice Pullout (L)', MasalaStorageComment: 'Twenty jars',
            CutleryPlacement: 'Below Cooking', CutleryPlacementComment: 'Top drawer', GrainStorage: 'Monthly',
            GrainContainerCount: '6', GrainContainerSize: '5 kg', GasStorage: 'Cylinders', GasCylindersNo: '2',
        }],
    WET_ZONE: [{
            Sink: 'Single', Sink_Type: 'With drain', Sink_AnyOther: '', Sink_Size: '37 x 18 in',
            Space_For_waste_Crusher_Required: 'No', PreferenceOfdustbin: 'Below the sink',
            PreferenceOfDetergentStorage: 'In a pull-out', Cup_soucerProvision: 'Yes', cup_soucerPreference: 'In a drawer',
            NoOfthalis: '8', NoOfPlates: '12', SizeOfBiggestThali_Plate: '13 in', ThaliPlacement: 'Thali basket',
            CookingUtensilsStorage: 'Dish rack sink', AquaGuard: 'Yes', Type: 'RO', AquGuardSize: '8 l', WaterPot: 'No',
            waterPotSize: 0,
        }],
    DRY_ZONE: [{
            Referigerator: 'Existing', ReferigeratorType: 'Build in', Size: '340 l', waterInlet: 'No',
            DoorOpeningOftheRefrigerator: 'Both Sides', Microwave: 'Yes', MicrowaveType: 'Build in', MicrowaveSize: '28 l',
            Microwave_Model_Preference: '', Oven: 'No', Oven_Type: '', Tall_Cabinet: 'Yes', Tall_Cabinet_Type: 'Full Tall',
            Tall_Cabinet_Accessories: 'Pantry pull-out', Small_Applicances: 'Mixer_Rice Cooker_', Mixer_Size: '750 W',
            Juicer_Size: 0, Toaster_Size: 0, Food_Processor_Size: 0, Rice_Cooker_Size: '1.8 l', Any_Other_Applicances: '',
            Any_Other_Applicances_Size: 0, Small_Appliances_Placement_Preference: 'Behind a rolling shutter',
            CrockeryProvision: 'Wall', TypeOfFinish: 'Glass', ProvisionFor_onions_potatoes_coconuts: 'Yes',
            PreferenceOfPlacement: 'Wicker baskets', PlaceOfWorship_mandir: 'No', mandirSize: 0, PreferenceOfLocation: '',
            Loft: 'Yes', LoftTypes: 'Modular Cabinet', LoftSides: '2 Side', LoftSize: '600 mm', FalseCelling: 'No',
            LoftOpening: 'Side',
        }],
    OTHER: [{
            CornerOptionsAccessories: 'L corner', WallCabinetOperating: 'Top opening', preferenceOfplacement: 'Above the sink',
            WallCabinetHeight: '700 mm', CarcassMaterial: 'Marine Ply', CombinationDetails: '', LightRequired: 'Yes',
            PlaceForlight: 'Pelmet light_', BaseCabinet: '', WallCabinet: '', SelectBaseCabinet: '',
            SelectCounterMaterial: 'Quartz', SelectColour: 'White', Geyser: 'No', Size: 0, WashingMachine: 'No', Fixture: '',
            Type: '', washingMachineSize: 0, Dryer: 'No', DryerSize: 0, Dishwasher: 'Yes', DishwasherType: 'Build-in',
            DishwasherSize: '60 cm', DishwasherCombinationDetails: 'The sink unit', WetGrinder: 'No', wetGrinderSize: 0,
            PreferenceOfStorage: '', Wine_Cooler: 'No', Wine_Cooler_Size: 0, Wine_Cooler_Zivav_Model_Selected: '',
            Shutter_finish_Type: 'Base Cabinet:Acrylic_Wall Cabinet:PU_',
            Shutter_color_preference: 'Base Cabinet:Slate grey_Wall Cabinet:Ivory_',
            HandleOptionSelected: 'In Base:Profile_In Wall:Push to open_In Loft:Knob_', Flour_Mill: 'No', Flour_Mill_Size: 0,
            Preference_Storage_Flour_Mill: '', RequirenmentOfcoconutGrater: 'No', coconutGraterSize: 0,
            coconutGraterPreferenceOfplacement: '', OtherRequirenments: 'A breakfast counter for two',
        }],
};
