import { Injectable } from '@angular/core';

/**
 * The step that a `submitter()` is busy with. Each has its own, unless its screen lists this under `providers`:
 * then all parts of the screen share one, and none of their steps can overtake another.
 */
@Injectable()
export class StepUnderWay {
  exists = false;
  /** While it is being sent: brings back its loader, which Back may have closed. */
  showLoader?: () => unknown;
}
