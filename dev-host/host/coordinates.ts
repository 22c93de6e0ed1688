/** Returns the location of the phone: Mexico City, São Paulo, or Bogotá for all other countries. */
export const coordinatesOf = (country: string) => coordinates[country] ?? { latitude: 4.711, longitude: -74.0721 }

const coordinates: Record<string, { latitude: number; longitude: number }> = {
  MX: { latitude: 19.4326, longitude: -99.1332 },
  BR: { latitude: -23.5505, longitude: -46.6333 },
}
