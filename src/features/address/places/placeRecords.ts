import { asFilledText, asList, asNumber, asRecord, asText, required, type Read } from '@/core/readers'

export const asPrediction = asRecord({
  place_id: required(asFilledText),
  description: required(asText),
  terms: asList(asRecord({ value: asText })),
})

/** One match of the place search. */
export type Prediction = Read<typeof asPrediction>

export const asPlaceDetails = asRecord({
  name: asText,
  formatted_address: required(asText),
  geometry: required(
    asRecord({ location: required(asRecord({ lat: required(asNumber), lng: required(asNumber) })) }),
  ),
})

/** Keeps all that the service sent, as the check for vague addresses needs it. */
export type PlaceDetails = Read<typeof asPlaceDetails>

/** The address at a point; kept whole, like a place's details. */
export const asGeocodedPlace = asRecord({
  formatted_address: required(asText),
  address_components: asList(asRecord({ long_name: asText })),
  geometry: asRecord({ location: asRecord({ lat: asNumber, lng: asNumber }) }),
})
