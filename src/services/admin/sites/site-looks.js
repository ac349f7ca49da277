// What a person sees of the usual requests of `Sites`. A screen spreads one and names its differences.
export const UPDATING_SITES = {
    loader: 'Updating Sites...',
    failure: 'Site updation failed !',
};
export const FETCHING_SITE = { failure: 'Site details fetching failed !' };
export const FETCHING_HISTORY = {
    loader: 'Fetching site history...',
    failure: 'Site history fetching failed !',
};
