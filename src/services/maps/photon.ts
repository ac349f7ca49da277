// The replies of the Photon protocol, as far as the app reads them.

export type PlaceProperties = Partial<
  Record<
    | 'type'
    | 'name'
    | 'housenumber'
    | 'street'
    | 'locality'
    | 'district'
    | 'city'
    | 'county'
    | 'state'
    | 'postcode'
    | 'country',
    string
  >
>;

export interface PlaceFeature {
  /** Longitude, then latitude. */
  geometry?: { coordinates?: number[] };
  properties?: PlaceProperties;
}

export interface PlacesReply {
  features?: (PlaceFeature | null)[];
}
