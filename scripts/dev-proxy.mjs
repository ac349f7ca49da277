// The paths that the development server passes on to the local back end.
export default [
  { context: ['/api', '/store', '/v1', '/phone', '/settings.js'], target: process.env.BACKEND_URL },
];
