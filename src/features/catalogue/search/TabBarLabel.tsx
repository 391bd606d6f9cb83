import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { CatalogueColors } from '@/features/catalogue/colors'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type TabBarLabelProps = {
  focused: boolean
  label: string
  badgeCount: number
  /** Whether the badge shows its count. */
  showBadge: boolean
  showBadgeContainer: boolean
}

export function TabBarLabel({ focused, label, badgeCount, showBadge, showBadgeContainer }: TabBarLabelProps) {
  useEffect(() => {
    if (focused) MixpanelInstanceEvent(`Search switched to ${label}`)
  }, [focused, label])

  return (
    <View style={styles.row}>
      <Text style={[styles.label, { color: focused ? Colors.green100 : CatalogueColors.restingTab }]}>
        {`${label} \u00a0`}
      </Text>
      {showBadgeContainer && (
        <View style={styles.badge}>
          {showBadge && (
            <Text maxFontSizeMultiplier={1} style={styles.count}>
              {badgeCount}
            </Text>
          )}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { fontFamily: Fonts.montserratSemiBold, fontSize: H(13), textTransform: 'uppercase' },
  badge: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: CatalogueColors.badge,
  },
  count: { fontFamily: Fonts.montserratSemiBold, fontSize: 10 },
})
