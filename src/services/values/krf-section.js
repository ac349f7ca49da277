/** The sections of the kitchen requirement form. */
export var KrfSection;
(function (KrfSection) {
    KrfSection[KrfSection["kitchenInfo"] = 1] = "kitchenInfo";
    KrfSection[KrfSection["CookingZone"] = 2] = "CookingZone";
    KrfSection[KrfSection["WetZone"] = 3] = "WetZone";
    KrfSection[KrfSection["DryStorage"] = 4] = "DryStorage";
    KrfSection[KrfSection["OtherOptions"] = 5] = "OtherOptions";
})(KrfSection || (KrfSection = {}));
