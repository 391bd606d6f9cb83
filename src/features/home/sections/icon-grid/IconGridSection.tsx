/*
 * Loads the tags of the section's tag group and lays them out in two rows of three tiles. The
 * request depends on whether the section is near, and a missing answer counts as an empty list.
 * Without tags the grid is drawn only while `loading` is set; otherwise the fallback takes its
 * place. A press reports the tag to analytics, then opens the filter page for it.
 */
import { useNavigation, useRoute, type NavigationProp } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { useGetTagsInTagGroupQuery, type Tag } from '@/core/api/testsCheckupsTaggingApi'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { VitalBodyWidget } from '@/features/home/sections/icon-grid/VitalBodyWidget'
import { listIn, useRetryWhenNear, useWhileNear } from '@/features/product-sections/frame/nearQuery'
import { NoDataFallbackComponent } from '@/features/product-sections/frame/NoDataFallbackComponent'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'
import { useIsNear } from '@/features/product-sections/frame/useIsNear'
import { SectionHeading } from '@/features/product-sections/SectionHeading'
import { SIDE_MARGIN } from '@/features/product-sections/sectionLayout'
import { V } from '@/ui/scale'

/**
 * The numbers are positions in the tag list. TILES is counted from them, so the number of tags
 * asked for follows the layout.
 */
const ROWS = [
  [0, 1, 2],
  [3, 4, 5],
]
const TILES = ROWS.flat().length

/** Six tiles, each of which opens the products of a tag. */
export function IconGridSection({ data: section, loading, cityCode, index, ref }: SectionProps) {
  const { title, tagGroup } = section.data ?? {}
  const pageName = useRoute().name
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const isNear = useIsNear(ref, index)
  // Without a city the request uses DEFAULT_CITY_CODE, whereas the filter page gets `cityCode` as
  // it came.
  const query = useGetTagsInTagGroupQuery(
    useWhileNear(isNear, [tagGroup, cityCode ?? DEFAULT_CITY_CODE, TILES, 0]),
  )
  // All hooks must stay above the early return below, since React needs the same hooks in the same
  // order at each render.
  useRetryWhenNear(isNear, query)
  const tags = listIn(query, answer => answer.tags) ?? []
  if (tags.length === 0 && !loading) return <NoDataFallbackComponent />

  function open({ id: tagId, name, description, banner_url }: Tag) {
    sendToAllServices(EventNames.filterTagClicked, {
      pageName,
      sectionName: section.key,
      sectionTitle: title,
      tagId,
      tagName: name,
      tagGroupId: tagGroup,
    })
    navigation.navigate(RouteNames.FILTER_PAGE, {
      data: null,
      bannerUrl: banner_url,
      title: name,
      description,
      tagId,
      cityCode,
      sectionKey: section.key,
      bottomTabHidden: true,
    })
  }

  return (
    <View>
      <SectionHeading title={title} />
      <View style={styles.grid}>
        {ROWS.map(row => (
          <View key={row[0]} style={styles.row}>
            {row.map(position => {
              // With four tags, positions 4 and 5 are undefined: they get no onPress, and the
              // widget draws them as empty tiles.
              const tag = tags[position]
              return (
                <VitalBodyWidget
                  key={position}
                  title={tag?.name}
                  iconUrl={tag?.icon_url}
                  loading={loading}
                  onPress={tag && (() => open(tag))}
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
  grid: { marginHorizontal: SIDE_MARGIN, gap: V(24) },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
})
