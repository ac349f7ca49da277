import type { Dialog } from '../../feedback/dialog';
import type { Dialogs } from '../../feedback/dialogs';

export const SHARE_RECIPIENTS = ['Customer', 'Supervisor', 'Designer', 'DNO', 'Dealer'].map((label) => ({
  label,
  value: label.toLowerCase(),
}));

const NOT_YET = 'Sites cannot be shared from here yet.';

/** Asks with whom to share a site. No service can do that yet, so it then says that nothing was sent. */
export async function askToShare(dialogs: Dialogs, differences?: Partial<Dialog<boolean>>): Promise<void> {
  const isWanted = await dialogs.open({
    title: 'Share With',
    choices: { type: 'checkbox', options: SHARE_RECIPIENTS },
    buttons: [{ text: 'Share Via SMS', result: true, primary: true }, { text: 'Cancel' }],
    ...differences,
    message: [differences?.message ?? [], NOT_YET].flat(),
  });
  if (isWanted) await dialogs.notice('Nothing was sent', NOT_YET);
}
