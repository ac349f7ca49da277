import { inject, Injectable } from '@angular/core';
import { DeviceStorage } from '../device/device-storage';
import { SecureStore } from '../device/secure-store';
import { environment } from '../settings/environment';
import { ApiEndpoints } from './api-endpoints';
import { Credentials } from './credentials';
import { JSON_HEADERS, mainHeaders, PLATFORM_HEADERS, UPLOAD_HEADERS } from './headers';
import { type OpenPath, pathOf } from './paths';
import type { ApiResponse, PlatformReply, UploadReply } from './replies';
import { hasStatus, type OutgoingRequest, send, TIMEOUT, whileWanted } from './send';
import type { Turn, WritePath } from './write-path';

type Method = OutgoingRequest['method'];

/** The main service's operations that make a file. They may take longer than others. */
const FILE_MAKERS: readonly unknown[] = [ApiEndpoints.downloadReport, ApiEndpoints.generateReceipt];

/** The arguments of a call. A path that stores something also needs the `Turn` that only `Writes` gives. */
type Call<Body> = [path: OpenPath, body: Body] | [path: WritePath, body: Body, turn: Turn];
type PlatformCall = Call<object | undefined> | [path: OpenPath];

type Answer = Promise<ApiResponse>;
type PlatformAnswer = Promise<PlatformReply>;

interface PlatformTokenReply {
  status?: number | boolean;
  accessToken?: string;
  refreshToken?: string;
}

/**
 * Sends the requests of the field screens to all services. Paths come from `ApiEndpoints`, and are appended
 * unchanged. A call rejects with a `RequestFailure`. A refusal with status 200 resolves, see `accepted`.
 */
@Injectable({ providedIn: 'root' })
export class HttpHelper {
  private readonly storage = inject(DeviceStorage);
  private readonly secrets = inject(SecureStore);
  private readonly credentials = inject(Credentials);
  private platformLogin?: Promise<void>;
  private generation = 0;

  /** A number that changes with the user. What was begun under another number belongs to an earlier user. */
  get currentGeneration(): number {
    return this.generation;
  }

  /** Call this when the user changes. The replies to all earlier requests then never arrive. */
  abandonRequests(): void {
    this.generation++;
  }

  /** Passes a reply on to the user who has asked for it. If another one has signed in, it never ends. */
  whileCurrent<Reply>(reply: Promise<Reply>): Promise<Reply> {
    const { generation } = this;
    return whileWanted(reply, () => generation === this.generation);
  }

  getMethod(path: OpenPath): Answer {
    return this.sendAsUser('GET', environment.Zivav_URL, path);
  }

  postMethod(...[path, body]: Call<object>): Answer {
    return this.sendAsUser('POST', environment.Zivav_URL, path, body);
  }

  putMethod(...[path, body]: Call<object>): Answer {
    return this.sendAsUser('PUT', environment.Zivav_URL, path, body);
  }

  postMethodFrontLine(...[path, body]: Call<object>): Answer {
    return this.sendAsUser('POST', environment.Generic_URL, path, body);
  }

  /** Logs out. A 401 is no failure here: a user whom the service no longer accepts needs no logout. */
  async logOut(path: string, dropped?: AbortSignal): Promise<void> {
    const headers = mainHeaders((await this.secrets.get('CREDENTIALS')) ?? '');
    const url = environment.Zivav_URL + path;
    await this.send({ method: 'GET', url, headers, dropped }).catch((failure) => {
      if (!hasStatus(failure, 401)) throw failure;
    });
  }

  postMethodLeadMgmt(body: object): Answer {
    return this.send({ method: 'POST', url: environment.leadManagementUrl, headers: JSON_HEADERS, body });
  }

  postMethodImgUpload(form: FormData): Promise<UploadReply | null> {
    return this.send({
      method: 'POST',
      url: environment.zivavStoreImage,
      headers: UPLOAD_HEADERS,
      body: form,
      timeout: TIMEOUT.long,
    });
  }

  async vazevaLogin(): Promise<PlatformTokenReply | null> {
    const username = (await this.storage.get('PCode')) ?? '';
    const password = await this.secrets.get('password');
    const logIn = (password: string | null) =>
      this.callPlatform<PlatformTokenReply | null>('POST', ApiEndpoints.vazevaLogin, { username, password });
    try {
      return await logIn(password);
    } catch (failure) {
      if (!hasStatus(failure, 401)) throw failure;
      // If the password has changed, this call to the main service has the user sign in again.
      await this.getMethod(ApiEndpoints.getDealerList(username));
      const renewed = await this.secrets.getLatest('password');
      if (renewed === password) throw failure;
      return logIn(renewed);
    }
  }

  /**
   * Has all calls to the design platform wait for its login. Until that has stored its tokens, there are
   * none, or only those of the previous user.
   */
  holdPlatformCalls(login: Promise<void>): void {
    this.platformLogin = login;
  }

  async tokenRefreshVazeva(): Promise<PlatformTokenReply | null> {
    const refreshToken = await this.platformToken('PELTA_RT');
    return this.callPlatform('POST', ApiEndpoints.refreshAccesstoken, { refreshToken });
  }

  getMethodVazeva(path: OpenPath): PlatformAnswer {
    return this.sendToPlatform('GET', path);
  }

  postMethodVazeva(...[path, body]: PlatformCall): PlatformAnswer {
    return this.sendToPlatform('POST', pathOf(path), body);
  }

  putMethodVazeva(...[path, body]: PlatformCall): PlatformAnswer {
    return this.sendToPlatform('PUT', pathOf(path), body);
  }

  deleteMethodVazeva(...[path]: PlatformCall): PlatformAnswer {
    return this.sendToPlatform('DELETE', pathOf(path));
  }

  private sendAsUser<Reply>(
    method: Method,
    base: string,
    path: OpenPath | WritePath,
    body?: object,
  ): Promise<Reply> {
    const url = base + pathOf(path);
    const timeout = FILE_MAKERS.includes(path) ? TIMEOUT.long : TIMEOUT.usual;
    const call = (credentials: string) =>
      send<Reply>({ method, url, headers: mainHeaders(credentials), body, timeout });
    return this.whileCurrent(this.credentials.use(call, typeof path !== 'string'));
  }

  private async platformToken(key: 'PELTA_AT' | 'PELTA_RT'): Promise<string | null> {
    await this.platformLogin;
    return this.secrets.get(key);
  }

  private async sendToPlatform<Reply>(method: Method, path: string, body?: object): Promise<Reply> {
    const token = await this.platformToken('PELTA_AT');
    return this.callPlatform(method, path, body, { Authorization: `Bearer ${token ?? ''}` });
  }

  private callPlatform<Reply>(method: Method, path: string, body?: object, headers = {}): Promise<Reply> {
    const url = environment.vazevaBaseURL + path;
    return this.send({
      method,
      url,
      body,
      timeout: TIMEOUT.long,
      headers: { ...PLATFORM_HEADERS, ...headers },
    });
  }

  private send<Reply>(request: OutgoingRequest): Promise<Reply> {
    return this.whileCurrent(send<Reply>({ timeout: TIMEOUT.usual, ...request }));
  }
}
