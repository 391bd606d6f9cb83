/*
 * Composes readers for a flag and a list of markers, and derives the TrustMarker type from the
 * reader itself.
 */
import { asBoolean, asList, asRecord, asText, type Read } from '@/core/readers'

const asTrustMarker = asRecord({ title: asText, subtitle: asText, image: asRecord({ src: asText }) })
export type TrustMarker = Read<typeof asTrustMarker>

export const asTrustMarkers = asRecord({ enabled: asBoolean, content: asList(asTrustMarker) })
