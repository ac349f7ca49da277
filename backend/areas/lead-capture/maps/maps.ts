import type { PlaceFeature } from '../../../../src/services/maps/photon.ts';
import type { Area, Call } from '../../../area.ts';
import { KNOWN_PLACES, type KnownPlace } from './known-places.ts';
import { metresBetween, straightRoute } from './straight-route.ts';

/** How far a point can be from the nearest known place to get its pincode. */
const NEARBY_METRES = 3000;
/** The longest route that is found. No drive within the country is longer. */
const LONGEST_DRIVE_METRES = 3_500_000;

const featureOf = ({ area, city, state, pincode, location }: KnownPlace): PlaceFeature => ({
  geometry: { coordinates: [location.longitude, location.latitude] },
  properties: { type: 'district', name: area, city, state, postcode: pincode, country: 'India' },
});

const collection = (places: KnownPlace[]) => ({ type: 'FeatureCollection', features: places.map(featureOf) });

/** The known places, nearest first if the query names a point. */
function placesAround({ lat, lon }: Call['query'], within = Infinity): KnownPlace[] {
  if (!lat || !lon) return KNOWN_PLACES;
  const point = { latitude: Number(lat), longitude: Number(lon) };
  const distance = ({ location }: KnownPlace) => metresBetween(point, location);
  return KNOWN_PLACES.filter((place) => distance(place) <= within).sort(
    (one, other) => distance(one) - distance(other),
  );
}

/** Plays a Photon service for places, and an OSRM service for routes. */
export const maps: Area = {
  operations: {
    'GET /api/places/api': ({ query }) => {
      const words = query.q?.toLowerCase().match(/[^\s,]+/g);
      const matches = ({ area, city, state, pincode }: KnownPlace) =>
        words?.every((word) => `${area} ${city} ${state} ${pincode} India`.toLowerCase().includes(word));
      return collection(placesAround(query).filter(matches).slice(0, Number(query.limit)));
    },

    'GET /api/places/reverse': ({ query }) => collection(placesAround(query, NEARBY_METRES).slice(0, 1)),

    'GET /api/roads/route/v1/driving/:points': ({ params: { points = '' } }) => {
      const [from, to] = points.split(';').map((point) => {
        const [longitude = NaN, latitude = NaN] = point.split(',').map(Number);
        return { latitude, longitude };
      });
      return from && to && metresBetween(from, to) <= LONGEST_DRIVE_METRES
        ? { code: 'Ok', routes: [straightRoute(from, to)] }
        : Response.json({ code: 'NoRoute' }, { status: 400 });
    },
  },
};
