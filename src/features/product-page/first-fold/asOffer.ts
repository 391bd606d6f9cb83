/*
 * Reads an offer's three fields from a raw record; the type follows the reader.
 */
import { asId } from '@/core/api/customerRecords'
import { asRecord, asText, type Read } from '@/core/readers'

export const asOffer = asRecord({ id: asId, couponCode: asText, shortDescription: asText })
export type Offer = Read<typeof asOffer>
