/*
 * Lays out a record's card and connects it to the state kept under the record's key. Bookmarking
 * and deleting go to the functions of recordChanges, which get the whole props, and the card reads
 * the outcome back through `useCardState`. Each newly fetched item is also reported there by an
 * effect. The state then decides whether the card looks normal, is faded, or is no longer drawn.
 */
import { useEffect, useEffectEvent, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { recordDateOf } from '@/core/dates/recordDates'
import { useCardState } from '@/features/health-records/cards/cardState'
import { MenuForRecordsCard } from '@/features/health-records/cards/MenuForRecordsCard'
import {
  bookmark,
  followFetched,
  isBookmarked,
  remove,
  type ChangeableRecord,
} from '@/features/health-records/cards/recordChanges'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type RecordCardFrameProps = ChangeableRecord & {
  /**
   * Without it the menu offers no Edit.
   */
  onEdit?: () => void
  icon: ReactNode
  title: string
  /** The record's name for screen readers: see `recordNameOf`. */
  name: string
  /**
   * A string gets the subtitle's style. Anything else, such as a button, is drawn as it is and
   * brings its own style.
   */
  subtitle: ReactNode
  children?: ReactNode
  /** Hangs under the card. */
  strip?: ReactNode
}

/** Tells a record from the others in the list, of which many have the same title. */
export const recordNameOf = (what: string, { timestamp }: { timestamp?: string }) =>
  [what, recordDateOf(timestamp)].filter(Boolean).join(' of ')

/** The frame that all cards of records share: date, bookmark, menu, icon and titles. */
export function RecordCard(props: RecordCardFrameProps) {
  const { item, onEdit, icon, title, name, subtitle, children, strip } = props
  const state = useCardState(item.key)
  // An effect event sees the props of the latest render. The effect can therefore depend on `item`
  // alone and doesn't run again when the parent merely passes new callbacks.
  const follow = useEffectEvent(() => followFetched(props))
  useEffect(() => follow(), [item])
  // This must stay below the hooks, which have to run in the same order on each render. The strip
  // disappears together with the card.
  if (state.isGone) return null
  // Faded both while a deletion is running and once `missingSince` is set. The comparison with
  // undefined lets a time of 0 count too.
  const isLeaving = state.isBeingDeleted || state.missingSince !== undefined
  return (
    <>
      <View style={[styles.card, isLeaving && styles.leaving]}>
        <View style={styles.top}>
          <Text style={styles.date}>{recordDateOf(item.timestamp)}</Text>
          <MenuForRecordsCard
            name={name}
            isBookmarked={isBookmarked(state, item)}
            bookmarkPress={isWanted => void bookmark(props, isWanted)}
            onEditPress={onEdit}
            onDeletePress={() => void remove(props)}
          />
        </View>
        <View style={styles.subject}>
          {icon}
          <View style={styles.names}>
            <Text style={styles.title}>{title}</Text>
            {typeof subtitle === 'string' ? <Text style={styles.subtitle}>{subtitle}</Text> : subtitle}
          </View>
        </View>
        {children}
      </View>
      {strip}
    </>
  )
}

/**
 * The card's `zIndex` keeps it above the strip, which comes later and would otherwise be painted
 * over the card where the two overlap.
 */
const styles = StyleSheet.create({
  card: {
    zIndex: 1,
    padding: 16,
    paddingTop: 12,
    borderRadius: 12,
    backgroundColor: Colors.white,
  },
  leaving: { opacity: 0.5 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 24 },
  date: { fontFamily: Fonts.manropeMedium, fontSize: 12, color: Colors.grey80 },
  subject: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 12 },
  names: { flex: 1, gap: 2 },
  title: { fontFamily: Fonts.manropeBold, fontSize: 14 },
  subtitle: { fontFamily: Fonts.manropeMedium, fontSize: 12 },
})
