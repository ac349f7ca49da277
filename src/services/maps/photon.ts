// The replies of the Photon protocol, as far as the app reads them.

/** Each by its name: "housenumber", "street", "district", "city" and so on. */
export type PlaceProperties = Partial<Record<string, string>>;

export interface PlaceFeature {
  /** Longitude, then latitude. */
  geometry?: { coordinates?: number[] };
  properties?: PlaceProperties;
}

export interface PlacesReply {
  features?: (PlaceFeature | null)[];
}
