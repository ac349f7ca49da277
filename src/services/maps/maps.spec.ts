import { afterEach, describe, expect, it, vi } from 'vitest';
import { Directions } from './directions';
import { distanceText, durationText } from './geometry';
import { instructionOf } from './instructions';
import { serviceAddress, withMapKey } from './map-service';
import { PlaceSearch } from './place-search';

afterEach(() => vi.unstubAllGlobals());

/** Plays the map service. A text is the whole reply, and an error stands for no network. */
function answerWith(reply: unknown, status = 200) {
  const body = typeof reply === 'string' ? reply : JSON.stringify(reply);
  const service = vi.fn<typeof fetch>(() =>
    reply instanceof Error ? Promise.reject(reply) : Promise.resolve(new Response(body, { status })),
  );
  vi.stubGlobal('fetch', service);
  return service;
}

it.each([
  ['https://geo.example', 'https://geo.example/api?q=a%26b'],
  ['https://geo.example/{key}/v1/', 'https://geo.example/k%2F1/v1/api?q=a%26b'],
  ['https://geo.example/v1?key={key}', 'https://geo.example/v1/api?key=k%2F1&q=a%26b'],
])('the base address %s', (base, address) => {
  expect(serviceAddress(withMapKey(base, 'k/1'), 'api', { q: 'a&b' })).toBe(address);
});

describe('places', () => {
  const PUNE = { city: 'Pune', state: 'Maharashtra', country: 'India' };
  const feature = (properties: object) => ({ geometry: { coordinates: [73.8, 18.5] }, properties });

  // prettier-ignore
  it.each([
    ['a house', { ...PUNE, housenumber: '12', street: 'Baner Road', district: 'Baner', postcode: '411 045' },
      '12 Baner Road,Baner,Pune,Maharashtra 411045,India', '12 Baner Road, Baner, Pune, Maharashtra 411045, India'],
    ['a city', { type: 'city', name: 'Chennai', county: 'Egmore', state: 'Tamil Nadu', postcode: '600001;600002', country: 'India' },
      'Chennai,Tamil Nadu 600001,India', 'Chennai, Tamil Nadu 600001, India'],
    ['a place without postcode', { name: 'Kovalam Beach', county: 'Vandalur', state: 'Tamil Nadu', country: 'India' },
      'Kovalam Beach,Vandalur,Tamil Nadu ,India', 'Kovalam Beach, Vandalur, Tamil Nadu, India'],
    ['names with commas', { ...PUNE, name: 'Tower 2, Wing B', city: 'Pimpri, Chinchwad', postcode: '411018' },
      'Tower 2 Wing B,Pimpri Chinchwad,Maharashtra 411018,India', 'Tower 2 Wing B, Pimpri Chinchwad, Maharashtra 411018, India'],
    ['a name alone', { name: 'Old Fort' }, 'Old Fort,, ,', 'Old Fort'],
  ])('%s', async (_, properties, addressText, description) => {
    answerWith({ features: [null, { properties }, feature({}), feature(properties), feature(properties)] });
    expect(await new PlaceSearch().suggest('any')).toEqual([
      { addressText, description, location: { latitude: 18.5, longitude: 73.8 } },
    ]);
  });

  it.each([['<html>Sign in to this network'], [{ message: 'Unknown key' }]])(
    '%j is a failure',
    async (reply) => {
      answerWith(reply);
      await expect(new PlaceSearch().suggest('any')).rejects.toThrow();
    },
  );
});

describe('routes', () => {
  const drive = (destination = '18.5590,73.7868') =>
    new Directions().route({ origin: '18.5,73.9', destination });

  it('a drive through a roundabout', async () => {
    const steps = [
      { distance: 400, name: 'MG Road', maneuver: { type: 'depart', bearing_after: 350 } },
      { distance: 12_000, name: 'Baner Road', maneuver: { type: 'roundabout', modifier: 'left', exit: 2 } },
      { distance: 0, name: 'Baner Road', maneuver: { type: 'arrive', modifier: 'left' } },
    ];
    const geometry = { coordinates: [[73.9, 18.5]] };
    const service = answerWith({
      code: 'Ok',
      routes: [{ distance: 12_400, duration: 1500, geometry, legs: [{ steps }] }],
    });

    expect((await drive()).route).toEqual({
      summary: '12.4 km, about 25 min',
      path: [{ latitude: 18.5, longitude: 73.9 }],
      steps: [
        { instruction: 'Head north on MG Road', metres: 400 },
        { instruction: 'At the roundabout, take exit 2 onto Baner Road', metres: 12_000 },
        { instruction: 'Arrive at the site, on the left', metres: 0 },
      ],
    });
    expect(service.mock.lastCall?.[0]).toContain(
      '/route/v1/driving/73.9,18.5;73.7868,18.5590?steps=true&overview=full&geometries=geojson',
    );
  });

  it.each([
    ['NoRoute', { code: 'NoRoute' }, 400],
    ['NoSegment', { code: 'NoSegment' }, 400],
    ['InvalidReply', '<html>Bad gateway', 502],
    ['InvalidReply', '<html>Sign in to this network', 200],
    ['InvalidReply', { code: 'Ok', routes: [{}] }, 200],
    ['NoConnection', new TypeError('Failed to fetch'), 0],
  ])('%s for %j', async (status, reply, httpStatus) => {
    answerWith(reply, httpStatus);
    expect(await drive()).toEqual({ status });
  });

  it.each([',', '18.5,73.7/../../admin'])('"%s" is not sent', async (destination) => {
    const service = answerWith({});
    expect(await drive(destination)).toEqual({ status: 'InvalidValue' });
    expect(service).not.toHaveBeenCalled();
  });

  it.each([
    ['turn', 'uturn', '', 'Make a U-turn'],
    ['end of road', 'right', 'Ring Road', 'Turn right at the end of the road onto Ring Road'],
    ['fork', 'slight left', '', 'Keep left at the fork'],
    ['off ramp', 'slight right', 'NH 48', 'Take the exit on the right onto NH 48'],
    ['not yet invented', 'slight left', '', 'Bear left'],
  ])('the step "%s", %s', (type, modifier, name, sentence) => {
    expect(instructionOf({ distance: 1, name, maneuver: { type, modifier } })).toBe(sentence);
  });
});

it.each([
  [994, '990 m'],
  [996, '1.0 km'],
  [99_960, '100 km'],
])('%d metres are %s', (metres, text) => expect(distanceText(metres)).toBe(text));

it.each([
  [5, '1 min'],
  [3590, '1 h'],
  [7500, '2 h 5 min'],
])('%d seconds are %s', (seconds, text) => expect(durationText(seconds)).toBe(text));
