// The package names only its CommonJS build, which the bundler can't trim.
declare module 'leaflet/dist/leaflet-src.esm.js' {
  export * from 'leaflet';
}
