// The package itself offers only its CommonJS build, from which the bundler can't remove unused code.
declare module 'leaflet/dist/leaflet-src.esm.js' {
  export * from 'leaflet';
}
