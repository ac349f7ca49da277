import { onAppEvent } from '../../events/app-events';
import { screenShowing } from '../../navigation/screen-hooks';

/** For a file that is recorded after its screen was left: the caller's screen is showing, and doesn't know of it. */
export function onLateFile(reload: () => unknown): void {
  const isShowing = screenShowing();
  onAppEvent('fileRecordedLate', () => isShowing() && reload());
}
