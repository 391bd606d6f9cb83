/*
 * Shows one tab's results as a loader, an empty page or a recycling list, decided in that order.
 * The caller brings the records, the card renderer and, as children, what to show when nothing was
 * found; after a failed search an empty page offers a retry instead. The empty page and the list
 * share their scroll settings, their key and the space for the cart bar at the end.
 */
import { useIsFocused } from '@react-navigation/native'
import { FlashList, type ListRenderItem } from '@shopify/flash-list'
import { useDeferredValue, type ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import type { RecordId } from '@/core/api/customerRecords'
import { REJECTED } from '@/core/store/requestStatus'
import { useAppSelector } from '@/core/store/state'
import { CartBarSpace } from '@/features/cart/bar/CartBarSpace'
import { SearchFailed } from '@/features/catalogue/results/SearchFailed'
import { dismissKeyboardOnDrag } from '@/platform/device/input/pressing'
import { listScroller } from '@/platform/views/lists/listScroller'
import { Loader } from '@/ui/basics/Loader'
import { Colors } from '@/ui/kit/colors'
import { H } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'

/**
 * The fields that the item key is built from. Tests and checkups both fit, so one list serves both
 * tabs.
 */
type Result = { id: RecordId; packageName?: string; testName?: string; normalizedName?: string }

type SearchSectionListProps<Item> = {
  isLoading: boolean
  debouncedSearchTerm: string
  memberId?: string
  list?: Item[]
  /** Stands above the list while nothing is typed. */
  primarySectionHeader: string
  renderSearchItems: ListRenderItem<Item>
  /** Takes the place of an empty list. */
  children: ReactNode
}

/**
 * The record with id 5 and package name "Full body" at index 2 gets "5_Full body_2". The index
 * keeps keys apart when a record occurs twice, but it also gives a record a new key when it moves.
 */
export const keyExtractor = ({ id, packageName, testName, normalizedName }: Result, index: number) =>
  `${id}_${packageName || testName || normalizedName}_${index}`

export function SearchSectionList<Item extends Result>(props: SearchSectionListProps<Item>) {
  const { isLoading, debouncedSearchTerm, list, primarySectionHeader, renderSearchItems, children } = props
  const barSpace = <CartBarSpace memberId={props.memberId} />
  // Lets the tab in front draw its cards first.
  const wasLoading = useDeferredValue(isLoading)
  // When loading ends, the deferred value is still true for one render. The tab in front goes on
  // to its cards at once, while one behind keeps its loader until the deferred render.
  const isInFront = useIsFocused()
  // Matters only for an empty list: results that are still in the store stay visible after a
  // failure.
  const hasFailed = useAppSelector(({ search }) => search.loading === REJECTED)
  if (isLoading || (wasLoading && !isInFront)) return <Loader style={styles.loader} />

  // A new query starts at the list's top.
  const key = `${debouncedSearchTerm}_${list?.length}`
  // Covers a list that is undefined as well as one without entries.
  if (!list?.length)
    return (
      <ScrollView key={key} {...SCROLLING} contentContainerStyle={styles.nothing}>
        {hasFailed ? <SearchFailed /> : children}
        {barSpace}
      </ScrollView>
    )
  // With a key such as "blood_12", a new term or a different number of results mounts a new list,
  // which drops the old scroll position.
  return (
    <FlashList
      key={key}
      {...SCROLLING}
      data={list}
      keyExtractor={keyExtractor}
      renderItem={renderSearchItems}
      ListHeaderComponent={
        debouncedSearchTerm === '' ? <Heading style={styles.heading}>{primarySectionHeader}</Heading> : null
      }
      maintainVisibleContentPosition={{ disabled: true }}
      {...listScroller}
      ListFooterComponent={barSpace}
      contentContainerStyle={styles.list}
    />
  )
}

/**
 * "handled" lets a tap on a card's button work while the keyboard is open, where the default would
 * only close the keyboard. `as const` keeps the literal type that the prop asks for.
 */
const SCROLLING = { keyboardShouldPersistTaps: 'handled', ...dismissKeyboardOnDrag } as const

const styles = StyleSheet.create({
  loader: { height: 300 },
  nothing: { flexGrow: 1, backgroundColor: Colors.grey05 },
  list: { paddingTop: 16 },
  heading: { marginHorizontal: H(16), marginBottom: 12, fontSize: H(16), lineHeight: H(24) },
})
