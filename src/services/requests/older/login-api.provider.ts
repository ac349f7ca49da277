import { Injectable } from '@angular/core';
import { environment } from '../../settings/environment';
import { mainHeaders } from '../headers';
import { send } from '../send';

const TIMEOUT = 60_000;

/** An older operation never fails: it gives the reply, false for an empty one, or the failure. */
function post(url: string, body: unknown, headers: Record<string, string>): Promise<unknown> {
  return send({ method: 'POST', url, headers, body, timeout: TIMEOUT }).then(
    (reply) => reply || false,
    (failure: unknown) => failure,
  );
}

@Injectable({ providedIn: 'root' })
export class LoginApiProvider {
  login(credentials: string): Promise<unknown> {
    return post(environment.zivavLogin, '', {
      ...mainHeaders(credentials),
      'Access-Control-Allow-Origin': '*',
    });
  }

  getTrackingDetails(body: unknown, credentials: string): Promise<unknown> {
    return post(`${environment.Generic_URL}APP_TRACKING`, body, mainHeaders(credentials));
  }
}
