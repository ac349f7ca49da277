import { KNOWN_PLACES } from "./known-places.js";
import { metresBetween, straightRoute } from "./straight-route.js";
/** Farther from a known place than this, its pincode would be a guess. */
const NEARBY_METRES = 3000;
/** Longer than any drive within the country. */
const LONGEST_DRIVE_METRES = 3_500_000;
const featureOf = ({ area, city, state, pincode, location }) => ({
    geometry: { coordinates: [location.longitude, location.latitude] },
    properties: { type: 'district', name: area, city, state, postcode: pincode, country: 'India' },
});
const collection = (places) => ({ type: 'FeatureCollection', features: places.map(featureOf) });
/** Nearest first, when the query names a point. */
function placesAround({ lat, lon }, within = Infinity) {
    if (!lat || !lon)
        return KNOWN_PLACES;
    const point = { latitude: Number(lat), longitude: Number(lon) };
    const distance = ({ location }) => metresBetween(point, location);
    return KNOWN_PLACES.filter((place) => distance(place) <= within).sort((one, other) => distance(one) - distance(other));
}
/** Plays a Photon service for places, and an OSRM service for routes. */
export const maps = {
    operations: {
        'GET /api/places/api': ({ query }) => {
            const words = query.q?.toLowerCase().match(/[^\s,]+/g);
            const matches = ({ area, city, state, pincode }) => words?.every((word) => `${area} ${city} ${state} ${pincode} India`.toLowerCase().includes(word));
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
