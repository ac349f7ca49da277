import type { Dialog } from '../../feedback/dialog';
import type { Dialogs } from '../../feedback/dialogs';

export const SHARE_RECIPIENTS = ['Customer', 'Supervisor', 'Designer', 'DNO', 'Dealer'].map((label) => ({
  label,
  value: label.toLowerCase(),
}));

/** Asks with whom to share a site. No service can do that yet, so it then says that nothing was sent. */
export async function askToShare(dialogs: Dialogs, differences?: Partial<Dialog<boolean>>): Promise<void> {
  const isWanted = await dialogs.open({
    title: 'Share With',
    choices: { type: 'checkbox', options: SHARE_RECIPIENTS },
    buttons: [{ text: 'Share Via SMS', result: true, primary: true }, { text: 'Cancel' }],
    ...differences,
  });
  if (isWanted) await dialogs.notice('Nothing was sent', 'Sites cannot be shared from here yet.');
}
