// The replies of the Photon protocol, as far as the app reads them.
