// The replies of the OSRM protocol, as far as the app reads them.
