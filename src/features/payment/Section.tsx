import type { ReactNode } from 'react'
import { View } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import { orderSummaryStyles as styles } from '@/features/payment/orderSummaryStyles'
import { Text } from '@/ui/text/Text'

/** The screens that show an estimation. */
export type PricingScreen = typeof RouteNames.MEMBER_DETAILS | typeof RouteNames.NEW_PAYMENT_SUMMARY

type SectionProps = { title: string; isLoading?: boolean; screenName: PricingScreen; children: ReactNode }

/** Cards under a small title. Member details gives the margins itself. */
export const Section = ({ title, isLoading, screenName, children }: SectionProps) => (
  <View style={[styles.section, screenName !== RouteNames.MEMBER_DETAILS && styles.sectionMargins]}>
    {/* The title's line stays while it is hidden: the cards under it don't jump. */}
    <Text accessibilityRole={isLoading ? undefined : 'header'} style={styles.sectionTitle}>
      {isLoading ? '\u00a0' : title}
    </Text>
    {children}
  </View>
)
