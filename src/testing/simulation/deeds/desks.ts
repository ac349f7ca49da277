import { Workflows } from '@services/records/leads/workflows';
import type { Deed } from '../intent';
import type { Occasion, Situation } from './situation';

const fromTheDesignCentre = (at: Situation): Deed => ({
  kind: 'the way back from the design centre',
  wants: () => ({ OWNER: 'DL001', OWNER_GROUP: 'DESIGNER' }),
  step: () => ({ send: () => at.get(Workflows).handOver(at.now(), { activity: 'DC_APPROVED' }) }),
});

export const DESKS: Occasion[] = [{ deed: fromTheDesignCentre, by: ['DC_MANAGER'], owner: 'DC', often: 9 }];
