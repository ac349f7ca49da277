export const SHARE_RECIPIENTS = ['Customer', 'Supervisor', 'Designer', 'DNO', 'Dealer'].map((label) => ({
    label,
    value: label.toLowerCase(),
}));
/** For `dialogs.open(SHARE_WITH)`. No service stands behind it: both buttons only close it. */
export const SHARE_WITH = {
    title: 'Share With',
    choices: { type: 'checkbox', options: SHARE_RECIPIENTS },
    buttons: [{ text: 'Share Via SMS', primary: true }, { text: 'Cancel' }],
};
