import { Injectable } from '@angular/core';
import type { Coordinates } from '../device/device-position';
import { environment } from '../settings/environment';
import { askMapService } from './map-service';
import type { PlaceFeature, PlaceProperties, PlacesReply } from './photon';

export interface Place {
  /** The text of the suggestion. */
  description: string;
  /** Ends in "city,state pincode,country", without blanks after the commas. An unknown part is empty. */
  addressText: string;
  location: Coordinates;
}

const MOST_SUGGESTIONS = 8;

/** Removes commas from a part of an address, since commas separate the parts. */
const partOf = (value: string | undefined) =>
  String(value ?? '')
    .replace(/[\s,]+/g, ' ')
    .trim();

function textsOf(properties: PlaceProperties): Omit<Place, 'location'> {
  const { type, name, housenumber, street, locality, district } = properties;
  // The name of a place that is itself a city, a state or a country stands in `name` only.
  const area = (kind: 'city' | 'state' | 'country') => partOf(type === kind ? name : properties[kind]);
  const [city, state, country] = [area('city') || partOf(properties.county), area('state'), area('country')];
  // Some pincodes are written "411 045", and a long road has several, of which the first counts.
  const pincode = String(properties.postcode ?? '').replace(/\s|[;,].*/g, '');
  const road = street && `${housenumber ?? ''} ${street}`;
  const within = [...new Set([name, road, locality, district].map(partOf))].filter(
    (part) => ![city, state, country, ''].includes(part),
  );
  return {
    description: [...within, city, `${state} ${pincode}`.trim(), country].filter(Boolean).join(', '),
    addressText: [...within, city, `${state} ${pincode}`, country].join(','),
  };
}

function placesOf(feature: PlaceFeature | null): Place[] {
  const [longitude, latitude] = feature?.geometry?.coordinates ?? [];
  if (typeof latitude !== 'number' || typeof longitude !== 'number') return [];
  const texts = textsOf(feature?.properties ?? {});
  return texts.description ? [{ ...texts, location: { latitude, longitude } }] : [];
}

/** Finds places with the Photon service at `placeSearchURL`. A search that fails rejects. */
@Injectable({ providedIn: 'root' })
export class PlaceSearch {
  async suggest(text: string, near?: Coordinates, dropped?: AbortSignal): Promise<Place[]> {
    const query = { q: text.trim(), limit: MOST_SUGGESTIONS, lang: 'en', ...(near && pointQuery(near)) };
    const places = await this.find('api', query, dropped);
    // Each stretch of a road comes as a place of its own, and nobody could tell these apart.
    return places.filter(
      ({ description }, index) => places.findIndex((other) => other.description === description) === index,
    );
  }

  async placeAt(position: Coordinates): Promise<Place | undefined> {
    return (await this.find('reverse', { ...pointQuery(position), lang: 'en' }))[0];
  }

  private async find(path: string, query: Record<string, string | number>, dropped?: AbortSignal) {
    const reply = await askMapService<PlacesReply>(environment.placeSearchURL, path, query, dropped);
    if (!Array.isArray(reply?.features)) throw new Error('The reply is no list of places');
    return reply.features.flatMap(placesOf);
  }
}

const pointQuery = ({ latitude, longitude }: Coordinates) => ({ lat: latitude, lon: longitude });
