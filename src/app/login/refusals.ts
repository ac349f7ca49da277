/** Ends a sign-in, and holds the title and text of the alert that says why. */
export class SignInRefusal extends Error {
  constructor(
    readonly title: string | undefined,
    readonly text = '',
  ) {
    super(title ?? text);
  }
}

const OLD_VERSION = 'Old app version';

const notAuthorized = () =>
  new SignInRefusal(
    'Authorization failed !',
    'You are not authorized to use this app.\nPlease contact your administrator to get the access of the app.',
  );

export const loginFailed = () =>
  new SignInRefusal(
    'Login failed !',
    'Either Username & password are not matching or Your password has expired.',
  );

export const trackingFailed = () => new SignInRefusal('Tracking failed !!!');

const DEALER_LOOKUP_TITLES = new Map<unknown, string>([
  [
    OLD_VERSION,
    'Old app version detected, please update your app from playstore/Apple store or if you are using browser please clear your cache.!!',
  ],
  ['No such user exist', 'The Username specified does not exist. Please enter a proper username.'],
  ['No dealers specified', 'No Dealers mapped against the mentioned User.!!'],
]);

/** The alert for a dealer lookup that the service has refused. */
export function dealerLookupRefused(reason: unknown): SignInRefusal {
  const title = DEALER_LOOKUP_TITLES.get(reason);
  return title ? new SignInRefusal(title) : notAuthorized();
}

/** The alert for a dealer lookup with an error status, or nothing for a reason that a toast shows. */
export function dealerLookupFailed(reason: string | undefined): SignInRefusal | undefined {
  if (reason === OLD_VERSION) {
    return new SignInRefusal(undefined, 'Old app version detected, please update the app from store.');
  }
  if (reason !== 'NO_AGENT' && reason !== 'NO_DEALER') return undefined;
  return new SignInRefusal(
    'App Access Denied',
    "You don't have zivav app access. Please contact Zivav support if you believe this is an error.!!",
  );
}

export function authorizationRefused(reason: unknown): SignInRefusal {
  return reason === OLD_VERSION
    ? new SignInRefusal('Old app version detected, please update your app from playstore.')
    : notAuthorized();
}
