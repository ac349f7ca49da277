/** The cities that the map's sketch names, so that users can tell which part of the country it shows. */
export const CITIES: Record<string, [latitude: number, longitude: number]> = {
  Ahmedabad: [23.0365, 72.5611],
  Bengaluru: [12.9698, 77.6074],
  Chennai: [13.0418, 80.2341],
  Hyderabad: [17.4156, 78.4347],
  Indore: [22.7533, 75.8937],
  Jaipur: [26.9086, 75.8016],
  Kolkata: [22.528, 88.3659],
  Lucknow: [26.85, 80.947],
  Mumbai: [19.0178, 72.8478],
  'New Delhi': [28.6315, 77.2167],
  Pune: [18.5308, 73.8475],
};
