import type { ReactNode } from 'react'
import { View } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import { orderSummaryStyles as styles } from '@/features/payment/orderSummaryStyles'
import { Text } from '@/ui/text/Text'

/** The screens that show an estimation. */
export type PricingScreen = typeof RouteNames.MEMBER_DETAILS | typeof RouteNames.NEW_PAYMENT_SUMMARY

type SectionProps = {
  title: string
  /** At the end of the title's line. */
  action?: ReactNode
  isLoading?: boolean
  screenName: PricingScreen
  children: ReactNode
}

/** Cards under a small title. Member details gives the margins itself. */
export const Section = ({ title, action, isLoading, screenName, children }: SectionProps) => (
  <View style={[styles.section, screenName !== RouteNames.MEMBER_DETAILS && styles.sectionMargins]}>
    <View style={styles.sectionHeading}>
      {/* The title's line stays while it is hidden: the cards under it don't jump. */}
      <Text accessibilityRole={isLoading ? undefined : 'header'} style={styles.sectionTitle}>
        {isLoading ? '\u00a0' : title}
      </Text>
      {!isLoading && action}
    </View>
    {children}
  </View>
)
