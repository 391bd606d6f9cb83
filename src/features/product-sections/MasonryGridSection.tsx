/*
 * Places the tags of a group in a fixed grid of two columns, where COLUMNS decides which tag goes
 * to which card. Until the tags have arrived, the same four cards are drawn as placeholders. A
 * press first reports the tag and then opens its list, both through useProductSection.
 */
import { StyleSheet, View } from 'react-native'
import { PrimaryCardWithTwoIcon } from '@/features/product-sections/card/PrimaryCardWithTwoIcon'
import { NoDataFallbackComponent } from '@/features/product-sections/frame/NoDataFallbackComponent'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'
import { listOfTag, useProductSection } from '@/features/product-sections/frame/useProductSection'
import { useTagsOfGroup } from '@/features/product-sections/frame/useTagsOfGroup'
import { SectionHeading } from '@/features/product-sections/SectionHeading'
import { CONTENT_WIDTH } from '@/features/product-sections/sectionLayout'
import { V } from '@/ui/scale'

/**
 * The position is an index into the tags, which run down the columns: 0 and 1 stand on the left, 2
 * and 3 on the right. The large card is on top on the left and at the bottom on the right. `as
 * const` keeps the sizes as the literals that the card's props ask for.
 */
const COLUMNS = [
  [
    { position: 0, size: 'large', reverse: false },
    { position: 1, size: 'small', reverse: false },
  ],
  [
    { position: 2, size: 'small', reverse: false },
    { position: 3, size: 'large', reverse: true },
  ],
] as const

/** Four tags of a group as cards of two sizes. Each opens its tag's products. */
export function MasonryGridSection(props: SectionProps) {
  const { data: section, loading, cityCode } = props
  const { tags } = useTagsOfGroup(props, 4)
  const { openList, reportTagChosen } = useProductSection(section, cityCode)
  // Null leads to the fallback. Undefined goes on to the grid, whose cards then show as
  // placeholders.
  if (tags === null && !loading) return <NoDataFallbackComponent />
  return (
    <View testID="masonry-grid">
      <SectionHeading title={section.data?.title} />
      <View style={styles.grid}>
        {COLUMNS.map((column, side) => (
          <View key={side} style={styles.column}>
            {column.map(({ position, size, reverse }) => {
              // With three tags, position 3 finds undefined. That card gets no title and draws
              // nothing once loading is over.
              const tag = tags?.[position]
              return (
                <PrimaryCardWithTwoIcon
                  key={position}
                  size={size}
                  reverse={reverse}
                  title={tag?.name}
                  iconUrl={tag?.icon_url}
                  loading={loading || !tags}
                  onPress={() => {
                    if (!tag) return
                    reportTagChosen(tag)
                    openList(listOfTag(tag))
                  }}
                />
              )
            })}
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { width: CONTENT_WIDTH, alignSelf: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  column: { gap: V(20) },
})
