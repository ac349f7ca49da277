import { expect, it } from 'vitest';
import { StraightDirections } from './directions';
import { distanceText } from './geometry';
import { KnownPlaceSearch } from './place-search';

it.each([
  ['19,74', 'OK', '0 m in a straight line', 'Head north'],
  ['20,74', 'OK', '111 km in a straight line', 'Head north'],
  ['18.9,74.1', 'OK', '15.3 km in a straight line', 'Head south-east'],
  ['19,73.99', 'OK', '1.1 km in a straight line', 'Head west'],
  ['51.5,0', 'ZERO_RESULTS', undefined, undefined],
  ['91,74', 'NOT_FOUND', undefined, undefined],
  [',', 'NOT_FOUND', undefined, undefined],
])('the way from 19,74 to %s', async (destination, ...expected) => {
  const { status, route } = await new StraightDirections().route({
    origin: '19,74',
    destination,
    travelMode: 'DRIVING',
  });
  expect([status, route?.summary, route?.steps[0]?.instruction]).toEqual(expected);
});

it.each([
  [994, '990 m'],
  [996, '1.0 km'],
  [99_960, '100 km'],
])('%d metres are %s', (metres, text) => expect(distanceText(metres)).toBe(text));

it('names the nearest place, and none in open country', async () => {
  const places = new KnownPlaceSearch();
  expect((await places.placeAt({ latitude: 18.559, longitude: 73.79 }))?.description).toContain('Baner');
  expect(await places.placeAt({ latitude: 19, longitude: 74 })).toBeUndefined();
});
