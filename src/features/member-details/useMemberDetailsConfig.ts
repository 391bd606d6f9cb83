import { useRemoteConfig } from '@/core/config/RemoteConfigContext'

/** The page's title, and the sections at its foot that are switched on. */
export function useMemberDetailsConfig() {
  const { ORDER_FUNNEL_CONFIG: funnel, MEMBER_DETAILS_PAGE_CONFIG: page } = useRemoteConfig().remoteConfig
  return {
    title: page?.title,
    hasCoupons: Boolean(page?.coupons?.enable),
    hasPriceSummary: Boolean(page?.pricingDetails?.enable),
    hasDoctor: Boolean(funnel?.doctorTrust?.enable && page?.doctorTrust?.enable),
    hasNotes: Boolean(funnel?.specialInstructions?.enable && page?.specialInstructions?.enable),
  }
}
