/*
 * Shows the first two widgets of a section as cards, and on a press reports the card and opens its
 * target. The section gives the texts and the target, while the icon is chosen here from the
 * widget's key.
 */
import { useRoute } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { Widget } from '@/core/config/documents/pages/sectionConfig'
import { CheckupIcon, LabTestIcon } from '@/features/home/sections/category/pictures/icons'
import { PrimaryCardWithOneIconOnTop } from '@/features/home/sections/category/PrimaryCardWithOneIconOnTop'
import { openTarget } from '@/features/home/sections/openTarget'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'
import { SIDE_MARGIN } from '@/features/product-sections/sectionLayout'

/** Two cards side by side: to the tests, and to the checkups. */
export function CategorySection({ data: section, loading }: SectionProps) {
  // Widgets after the second are ignored. With fewer than two, a card is still drawn, without a
  // widget, so both places are kept while the section loads.
  const [left, right] = section.data?.widgets ?? []
  return (
    <View style={styles.row}>
      <CategoryCard widget={left} loading={loading} />
      <CategoryCard widget={right} loading={loading} />
    </View>
  )
}

function CategoryCard({ widget, loading }: { widget?: Widget; loading: boolean }) {
  const pageName = useRoute().name
  // A missing widget leaves all of these undefined.
  const { key, type, title, subText, navigation } = widget ?? {}

  function open() {
    sendToAllServices(EventNames.categoryWidgetClicked, { widgetTitle: `${title} ${subText}`, pageName })
    // The flag stands after the spread, so it wins over a bottomTabHidden in the widget's own
    // params. Missing params spread to nothing.
    openTarget({ route: navigation?.route, params: { ...navigation?.params, bottomTabHidden: false } })
  }

  // The key test gets the lab icon and checkup the other one. With a different key the expression
  // is false, and no icon is given.
  return (
    <PrimaryCardWithOneIconOnTop
      type={type}
      title={title}
      subText={subText}
      icon={key === 'test' ? <LabTestIcon /> : key === 'checkup' && <CheckupIcon />}
      loading={loading}
      onPress={open}
    />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: SIDE_MARGIN },
})
