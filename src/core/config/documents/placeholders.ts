import { asList, asRecord, asText } from '@/core/readers'

/** `variable` takes the place of "{0}" in `message`. */
export const asMessageWithVariable = asRecord({ variable: asText, message: asText })

/**
 * The texts for "{0}", "{1}" of a sentence. An empty text stands in for a missing one. Otherwise the next would take
 * its place.
 */
export const asPlaceholderTexts = asList(entry => asText(entry) ?? '')
