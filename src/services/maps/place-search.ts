import { Injectable } from '@angular/core';
import type { Coordinates } from '../device/device-position';
import { metresBetween } from './geometry';
import { KNOWN_PLACES, type KnownPlace } from './known-places';

export interface Place {
  /** As a suggestion shows it. */
  description: string;
  /** Ends in "city,state pincode,country", without blanks after the commas. */
  addressText: string;
  location: Coordinates;
}

/** To use a provider's service, provide another class under this name. */
@Injectable({ providedIn: 'root', useFactory: () => new KnownPlaceSearch() })
export abstract class PlaceSearch {
  abstract suggest(text: string): Promise<Place[]>;
  abstract placeAt(position: Coordinates): Promise<Place | undefined>;
}

/** Farther from a known place than this, its pincode would be a guess. */
const NEARBY_METRES = 3000;

const placeOf = ({ area, city, state, pincode, location }: KnownPlace): Place => ({
  description: `${area}, ${city}, ${state} ${pincode}`,
  addressText: `${area},${city},${state} ${pincode},India`,
  location,
});

/** The stand-in: it searches a short list. */
export class KnownPlaceSearch implements PlaceSearch {
  private readonly places = KNOWN_PLACES.map(placeOf);

  suggest(text: string): Promise<Place[]> {
    const words = text.toLowerCase().match(/[^\s,]+/g);
    const matches = ({ description }: Place) =>
      words?.every((word) => description.toLowerCase().includes(word));
    return Promise.resolve(this.places.filter(matches));
  }

  placeAt(position: Coordinates): Promise<Place | undefined> {
    const distance = ({ location }: Place) => metresBetween(position, location);
    const nearby = this.places.filter((place) => distance(place) <= NEARBY_METRES);
    return Promise.resolve(nearby.sort((one, other) => distance(one) - distance(other))[0]);
  }
}
