type Row = [area: string, city: string, state: string, pincode: string, latitude: number, longitude: number];

/** The places. Of each city, the centre comes first. */
const ROWS: Row[] = [
  ['Shivajinagar', 'Pune', 'Maharashtra', '411005', 18.5308, 73.8475],
  ['Aundh', 'Pune', 'Maharashtra', '411007', 18.558, 73.8075],
  ['Baner', 'Pune', 'Maharashtra', '411045', 18.559, 73.7868],
  ['Hadapsar', 'Pune', 'Maharashtra', '411028', 18.5089, 73.926],
  ['Kothrud', 'Pune', 'Maharashtra', '411038', 18.5074, 73.8077],
  ['Viman Nagar', 'Pune', 'Maharashtra', '411014', 18.5679, 73.9143],
  ['Dadar', 'Mumbai', 'Maharashtra', '400014', 19.0178, 72.8478],
  ['Andheri', 'Mumbai', 'Maharashtra', '400053', 19.1364, 72.8296],
  ['Ashok Nagar', 'Bengaluru', 'Karnataka', '560025', 12.9698, 77.6074],
  ['Koramangala', 'Bengaluru', 'Karnataka', '560034', 12.9352, 77.6245],
  ['Whitefield', 'Bengaluru', 'Karnataka', '560066', 12.9698, 77.75],
  ['C Scheme', 'Jaipur', 'Rajasthan', '302001', 26.9086, 75.8016],
  ['Malviya Nagar', 'Jaipur', 'Rajasthan', '302017', 26.8549, 75.8243],
  ['Connaught Place', 'New Delhi', 'Delhi', '110001', 28.6315, 77.2167],
  ['Navrangpura', 'Ahmedabad', 'Gujarat', '380009', 23.0365, 72.5611],
  ['Banjara Hills', 'Hyderabad', 'Telangana', '500034', 17.4156, 78.4347],
  ['T. Nagar', 'Chennai', 'Tamil Nadu', '600017', 13.0418, 80.2341],
  ['Ballygunge', 'Kolkata', 'West Bengal', '700019', 22.528, 88.3659],
  ['Hazratganj', 'Lucknow', 'Uttar Pradesh', '226001', 26.85, 80.947],
  ['Vijay Nagar', 'Indore', 'Madhya Pradesh', '452010', 22.7533, 75.8937],
];

/** All places that the local back end can find. */
export const KNOWN_PLACES = ROWS.map(([area, city, state, pincode, latitude, longitude]) => ({
  area,
  city,
  state,
  pincode,
  location: { latitude, longitude },
}));

export type KnownPlace = (typeof KNOWN_PLACES)[number];
