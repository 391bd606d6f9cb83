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

/** It keeps all that the service sent: the vagueness check reads more of it than the app does. */
export type PlaceDetails = Read<typeof asPlaceDetails>

/** What stands at a point; kept whole, like a place's details. */
export const asGeocodedPlace = asRecord({
  formatted_address: required(asText),
  address_components: asList(asRecord({ long_name: asText })),
  geometry: asRecord({ location: asRecord({ lat: asNumber, lng: asNumber }) }),
})
