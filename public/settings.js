// A deployment's own settings, read when the app starts. The names and their defaults are in
// src/services/settings/environment.ts.
window.zivavSettings = {};
