import { asList, asRecord, asText } from '@/core/readers'

/** `message` holds "{0}", which takes `variable`. */
export const asMessageWithVariable = asRecord({ variable: asText, message: asText })

/** The texts for "{0}", "{1}" of a sentence. A missing one keeps its place, or the next would stand in for it. */
export const asPlaceholderTexts = asList(entry => asText(entry) ?? '')
