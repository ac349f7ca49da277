// Lists of the values that the seeded leads can have.
export const PROJECT_TYPES = ['Modular Kitchen', 'Wardrobe', 'Full Home', 'Vanity', 'Small Order'];
export const PRIORITIES = ['Hot', 'Hot A', 'Warm', 'Cold'];
export const OCCUPATIONS = ['Business', 'Salaried', 'Doctor', 'Homemaker', 'Retired'];
export const CALLING_REMARKS = ['Interested', 'Call back later', 'Not reachable', 'Comparing quotations'];
export const LEAD_SOURCES = ['Walk-in', 'Website', 'Customer Referral', 'Exhibition', 'AID(Tessra Pro)'];
export const FINISHES = ['Acrylic', 'Laminate', 'PU Matt', 'Membrane', 'Veneer'];
export const CONSTRUCTION_TYPES = ['New Construction', 'Renovation'];
export const SITE_TYPES = ['Apartment', 'Bungalow', 'Row House'];
