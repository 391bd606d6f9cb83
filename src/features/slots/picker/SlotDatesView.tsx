import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { RouteNames, type RouteName } from '@/core/navigation/routeNames'
import type { SelectableDay } from '@/features/cart/funnelChoices'
import { PickerTitle } from '@/features/slots/picker/PickerTitle'
import { CalendarSign } from '@/features/slots/picker/pictures/pickerSigns'
import { CARD_MARGIN, CARD_PITCH, SlotDate } from '@/features/slots/picker/SlotDate'
import { daysFrom } from '@/features/slots/selectableDays'
import type { SlotOperations } from '@/features/slots/state/slotState'
import { BasePressable } from '@/ui/basics/BasePressable'
import { DOUBLE_TAP_MS, DoubleTapShield } from '@/ui/dialogs/DoubleTapShield'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { ChevronLeft, ChevronRight } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'

type SlotDatesViewProps = Pick<SlotOperations, 'handleChangeDate'> & {
  selectableDays: SelectableDay[]
  selectedDayIndex: number
  isLoading: boolean
  collectionNumber: number
  title?: string
  /** The screen that the arrows' event names. */
  from?: RouteName
  /** The chosen day comes to the middle, not to the beginning. */
  isCentred?: boolean
}

/** The arrows count this many points for a day, even if a card has another width. */
const DAY_LENGTH = 100
/** How much of the day before stays in sight. */
const VIEW_OFFSET = 20
const DAYS_A_PAGE = 4
/** The first scroll waits until the strip has been laid out. */
const FIRST_SCROLL_MS = 200

const getLoadingDummyDays = () => daysFrom(Date.now(), 7)

/** The days on which a collection can take place, in a strip. */
export function SlotDatesView({
  selectableDays,
  selectedDayIndex,
  isLoading,
  title = 'Select day',
  from = RouteNames.SELECT_SLOTS,
  isCentred = false,
  ...shared
}: SlotDatesViewProps) {
  const list = useRef<ScrollView>(null)
  const width = useRef(0)
  const isFirstScroll = useRef(true)
  const nextScroll = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [leadingIndex, setLeadingIndex] = useState(selectedDayIndex)
  const dayCount = selectableDays.length

  function scrollSoon(scroll: (list: ScrollView) => void, afterMs = 0) {
    const scrollNow = () => {
      if (!list.current || dayCount === 0) return
      scroll(list.current)
      isFirstScroll.current = false
    }
    clearTimeout(nextScroll.current)
    nextScroll.current = setTimeout(scrollNow, isFirstScroll.current ? FIRST_SCROLL_MS : afterMs)
  }

  /** An iPhone would scroll on past the last day, and stay there. */
  const scrollTo = (strip: ScrollView, x: number) =>
    strip.scrollTo({ x: Math.max(Math.min(x, dayCount * CARD_PITCH - width.current), 0), animated: true })

  const onScrollToIndex = (index: number, dayLength: number, afterMs?: number) =>
    scrollSoon(strip => {
      if (index === dayCount - 1) strip.scrollToEnd({ animated: true })
      else scrollTo(strip, index * dayLength - VIEW_OFFSET)
      setLeadingIndex(index)
    }, afterMs)

  // Uses the cards' real width. With the arrows' `DAY_LENGTH`, a later day would end up out of view. The strip moves
  // only after a moment. Otherwise the second tap of a double tap would choose the next day.
  const showDay = useEffectEvent((index: number) => {
    const middle = (index + 0.5) * CARD_PITCH
    if (isCentred) scrollSoon(strip => scrollTo(strip, middle - width.current / 2), DOUBLE_TAP_MS)
    else onScrollToIndex(index, CARD_PITCH, DOUBLE_TAP_MS)
  })
  useEffect(() => {
    if (!isLoading) showDay(selectedDayIndex)
  }, [selectedDayIndex, isLoading])

  function turnPage(direction: Direction, index: number) {
    onScrollToIndex(index, DAY_LENGTH)
    sendToAllButFirebase('slots_navigation_clicked', { direction, from })
  }
  const handleLeftPress = () => turnPage('left', Math.max(leadingIndex - DAYS_A_PAGE, 0))
  const handleRightPress = () =>
    turnPage('right', Math.min(leadingIndex + DAYS_A_PAGE, dayCount - DAYS_A_PAGE))

  return (
    <View>
      <PickerTitle sign={CalendarSign} title={title} />
      <View style={styles.strip}>
        <ScrollView
          ref={list}
          horizontal
          role={isLoading ? undefined : 'radiogroup'}
          aria-label={isLoading ? undefined : 'Day'}
          scrollEnabled={!isLoading}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onLayout={({ nativeEvent }) => {
            width.current = nativeEvent.layout.width
          }}
          onScrollBeginDrag={() => clearTimeout(nextScroll.current)}
          onScroll={({ nativeEvent }) =>
            setLeadingIndex(Math.round(nativeEvent.contentOffset.x / DAY_LENGTH))
          }
          contentContainerStyle={styles.days}
        >
          {(isLoading ? getLoadingDummyDays() : selectableDays).map((day, index) => (
            <SlotDate
              key={`${day.value}-${index}`}
              {...shared}
              day={day}
              index={index}
              isSelected={index === selectedDayIndex}
              isLoading={isLoading}
            />
          ))}
        </ScrollView>
        {!isLoading && (
          <>
            <Arrow direction="left" isShown={leadingIndex > 0} onPress={handleLeftPress} />
            <Arrow
              direction="right"
              isShown={leadingIndex < dayCount - DAYS_A_PAGE - 1}
              onPress={handleRightPress}
            />
          </>
        )}
      </View>
    </View>
  )
}

const ARROWS = {
  left: { Sign: ChevronLeft, label: 'Earlier days' },
  right: { Sign: ChevronRight, label: 'Later days' },
}
type Direction = keyof typeof ARROWS

type ArrowProps = { direction: Direction; isShown: boolean; onPress: () => void }

function Arrow({ direction, isShown, onPress }: ArrowProps) {
  const { Sign, label } = ARROWS[direction]
  // The second tap of a double tap would otherwise choose the day that was beneath the arrow.
  if (!isShown)
    return (
      <View pointerEvents="box-none" style={[styles.place, { [direction]: 0 }]}>
        <DoubleTapShield />
      </View>
    )
  return (
    <BasePressable
      accessibilityLabel={label}
      onPress={onPress}
      customStyle={[styles.place, styles.arrow, { [direction]: 0 }]}
    >
      <View style={styles.disc}>
        <Sign size={H(18)} color={Colors.grey100} />
      </View>
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  // The first card lines up with the title above, and its margin lies outside.
  strip: { marginHorizontal: -CARD_MARGIN },
  // Room for the chosen card's badge and shadow.
  days: { paddingVertical: H(12) },
  place: { position: 'absolute', top: 0, bottom: 0, width: VIEW_OFFSET + CARD_MARGIN },
  arrow: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: withOpacity(Colors.white, 0.7),
  },
  disc: {
    padding: H(2),
    borderWidth: 1,
    borderColor: Colors.grey20,
    borderRadius: H(14),
    backgroundColor: Colors.white,
  },
})
