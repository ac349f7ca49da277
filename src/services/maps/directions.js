import { __esDecorate, __runInitializers } from "tslib";
import { Injectable } from '@angular/core';
import { hasStatus, RequestFailure, TimeoutError } from '../requests/send';
import { environment } from '../settings/environment';
import { distanceText, durationText } from './geometry';
import { instructionOf } from './instructions';
import { askMapService } from './map-service';
const ROUTE_QUERY = { steps: 'true', overview: 'full', geometries: 'geojson' };
const POINT = /^\s*(-?\d+(?:\.\d+)?)\s*,\s*(-?\d+(?:\.\d+)?)\s*$/;
/** The service takes the longitude first. A point comes from a stored link: only numbers go into the path. */
const waypointOf = (point) => POINT.exec(point)?.slice(1).reverse().join(',');
function routeOf({ distance, duration, geometry, legs }) {
    return {
        summary: `${distanceText(distance)}, about ${durationText(duration)}`,
        path: geometry.coordinates.map(([longitude, latitude]) => ({ latitude, longitude })),
        steps: legs
            .flatMap(({ steps }) => steps)
            .map((step) => ({ instruction: instructionOf(step), metres: step.distance })),
    };
}
/** The service's own word, or one of the same make where it gave none. */
function statusOf(failure) {
    if (failure instanceof TimeoutError)
        return 'NoReply';
    if (hasStatus(failure, 0))
        return 'NoConnection';
    const code = failure instanceof RequestFailure && failure.error?.code;
    return typeof code === 'string' ? code : 'InvalidReply';
}
/** Driving routes from the OSRM service at `directionsURL`. */
let Directions = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Directions = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Directions = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        /** Never rejects: the status says what went wrong. */
        async route({ origin, destination }) {
            const [from, to] = [origin, destination].map(waypointOf);
            if (!from || !to)
                return { status: 'InvalidValue' };
            try {
                const path = `route/v1/driving/${from};${to}`;
                const reply = await askMapService(environment.directionsURL, path, ROUTE_QUERY);
                if (reply?.code !== 'Ok')
                    return { status: reply?.code ?? 'InvalidReply' };
                const [best] = reply.routes ?? [];
                return best ? { status: 'OK', route: routeOf(best) } : { status: 'NoRoute' };
            }
            catch (failure) {
                return { status: statusOf(failure) };
            }
        }
    };
    return Directions = _classThis;
})();
export { Directions };
