import { Injectable } from '@angular/core';

/**
 * Whether a `submitter()` is busy with a step. Each has its own, unless its screen lists this class under
 * `providers`: then all parts of the screen share one, and only one of their steps runs at a time.
 */
@Injectable()
export class StepUnderWay {
  exists = false;
  /** Shows the step's loader again, which Back may have closed. It is set while the step is being sent. */
  showLoader?: () => unknown;
}
