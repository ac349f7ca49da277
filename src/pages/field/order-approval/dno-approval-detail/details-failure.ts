import { describeFailure } from '@services/requests/replies';
import { hasStatus } from '@services/requests/send';

/** What the approver is told when a detail beside the form was not stored. */
export function detailsFailure(failure: unknown, whenRefused: string, doing: string): string {
  if (hasStatus(failure, 200)) return describeFailure(failure, whenRefused);
  const reason = describeFailure(failure);
  return hasStatus(failure, 0) ? reason : `Internal Server Error while ${doing}.${reason}`;
}
