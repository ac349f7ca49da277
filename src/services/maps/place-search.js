import { __esDecorate, __runInitializers } from "tslib";
import { Injectable } from '@angular/core';
import { environment } from '../settings/environment';
import { askMapService } from './map-service';
const MOST_SUGGESTIONS = 8;
/** Commas part an address text, so none may stand within a part. */
const partOf = (value) => String(value ?? '')
    .replace(/[\s,]+/g, ' ')
    .trim();
function textsOf(properties) {
    const { type, name, housenumber, street, locality, district } = properties;
    // A city, a state or a country has itself as its name, and not in the field of its kind.
    const area = (kind) => partOf(type === kind ? name : properties[kind]);
    const [city, state, country] = [area('city') || partOf(properties.county), area('state'), area('country')];
    // Some are written "411 045", and a long road has several.
    const pincode = String(properties.postcode ?? '').replace(/\s|[;,].*/g, '');
    const road = street && `${housenumber ?? ''} ${street}`;
    const within = [...new Set([name, road, locality, district].map(partOf))].filter((part) => ![city, state, country, ''].includes(part));
    return {
        description: [...within, city, `${state} ${pincode}`.trim(), country].filter(Boolean).join(', '),
        addressText: [...within, city, `${state} ${pincode}`, country].join(','),
    };
}
function placesOf(feature) {
    const [longitude, latitude] = feature?.geometry?.coordinates ?? [];
    if (typeof latitude !== 'number' || typeof longitude !== 'number')
        return [];
    const texts = textsOf(feature?.properties ?? {});
    return texts.description ? [{ ...texts, location: { latitude, longitude } }] : [];
}
/** Finds places with the Photon service at `placeSearchURL`. A search that fails rejects. */
let PlaceSearch = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PlaceSearch = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PlaceSearch = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        async suggest(text, near, dropped) {
            const query = { q: text.trim(), limit: MOST_SUGGESTIONS, lang: 'en', ...(near && pointQuery(near)) };
            const places = await this.find('api', query, dropped);
            // The stretches of one road come as places of their own, which nobody could tell apart.
            return places.filter(({ description }, index) => places.findIndex((other) => other.description === description) === index);
        }
        async placeAt(position) {
            return (await this.find('reverse', { ...pointQuery(position), lang: 'en' }))[0];
        }
        async find(path, query, dropped) {
            const reply = await askMapService(environment.placeSearchURL, path, query, dropped);
            if (!Array.isArray(reply?.features))
                throw new Error('The reply is no list of places');
            return reply.features.flatMap(placesOf);
        }
    };
    return PlaceSearch = _classThis;
})();
export { PlaceSearch };
const pointQuery = ({ latitude, longitude }) => ({ lat: latitude, lon: longitude });
