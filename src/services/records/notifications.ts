import { inject, Injectable } from '@angular/core';
import { Toasts } from '../feedback/toasts';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { accepted } from '../requests/replies';

@Injectable({ providedIn: 'root' })
export class Notifications {
  private readonly http = inject(HttpHelper);
  private readonly toasts = inject(Toasts);

  /** Resolves with whether it worked; a failure has been shown by then. */
  async makeRead(notificationId: string): Promise<boolean> {
    try {
      accepted(await this.http.getMethod(ApiEndpoints.readNotification(notificationId)));
      return true;
    } catch (failure) {
      this.toasts.showFailure(failure);
      return false;
    }
  }
}
