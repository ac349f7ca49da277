/** The sections of the kitchen requirement form. */
export enum KrfSection {
  kitchenInfo = 1,
  CookingZone = 2,
  WetZone = 3,
  DryStorage = 4,
  OtherOptions = 5,
}
