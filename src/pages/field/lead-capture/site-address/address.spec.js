import { expect, it } from 'vitest';
import { localityOf } from './address';
it.each([
    ['T. Nagar,Chennai,Tamil Nadu 600017,India', { city: 'Chennai', state: 'Tamil Nadu', pincode: '600017' }],
    ['Panaji,GOA 403001,India', { city: 'Panaji', state: 'Goa', pincode: '403001' }],
    ['Kathmandu,Bagmati 44600,Nepal', { city: 'Kathmandu', state: '', pincode: '44600' }],
    ['Altinho, Panaji, Goa 403001, India', { city: ' Panaji', state: '', pincode: '403001' }],
    ['Goa,India', {}],
    ['', {}],
])('the locality of "%s"', (addressText, locality) => {
    expect(localityOf(addressText, ['Goa', 'Tamil Nadu'])).toEqual(locality);
});
