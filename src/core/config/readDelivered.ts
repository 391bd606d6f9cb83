import type { RemoteConfig } from '@/core/config/remoteConfigDefaults'

/** The documents among the delivered texts. What is no JSON, or nothing (false, 0, null, ""), is left out. */
export function readDelivered(texts: Record<string, string>): RemoteConfig {
  const documents = Object.entries(texts).map(([key, text]) => [key, parse(text)] as const)
  return Object.fromEntries(documents.filter(([, document]) => Boolean(document)))
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** undefined when the delivered documents don't say. */
export function readSlotPageExperiment({ MEMBER_DETAILS_PAGE_CONFIG }: RemoteConfig): boolean | undefined {
  const { pricingDetails, coupons } = MEMBER_DETAILS_PAGE_CONFIG ?? {}
  if (!pricingDetails || !coupons) return undefined
  return Boolean(pricingDetails.enable || coupons.enable)
}
