import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { useStore } from 'react-redux'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { lookUp } from '@/core/plainObjects'
import type { RootState } from '@/core/store/state'
import { getIsCartEmpty } from '@/features/cart/cartSelectors'
import { createSlotSelection } from '@/features/slots/state/createSlotSelection'
import { collectionMetaOf, selectedSlotsOf } from '@/features/slots/state/slotState'
import type { SlotPlace, SlotVisit } from '@/features/slots/state/slotVisit'
import { useSlotPageConfig } from '@/features/slots/useSlotPageConfig'

export type SlotSelection = ReturnType<typeof useSlotSelection>

/** The slot screen's state, loaded again when the screen comes to the front. It keeps the place it was first given. */
export function useSlotSelection({ handleErrors, ...place }: SlotPlace & Pick<SlotVisit, 'handleErrors'>) {
  const store = useStore<RootState>()
  const navigation = useNavigation<ScreenProps<'SelectSlots'>['navigation']>()
  const { isLoading, slotPageConfig, cityCode } = useSlotPageConfig()
  const [selection] = useState(() => createSlotSelection(store, place))
  const state = useSyncExternalStore(selection.state.subscribe, selection.state.current)

  useEffect(() => {
    if (!isLoading)
      void selection.lookForInstantSlot(lookUp(slotPageConfig.isOnDemandEnabled, cityCode) === true)
  }, [selection, isLoading, slotPageConfig, cityCode])

  // The newest settings are read when they are needed: only a change of `isMultipleMode` loads the screen again.
  const latest = useRef({ slotPageConfig, handleErrors })
  useEffect(() => {
    latest.current = { slotPageConfig, handleErrors }
  })
  const isMultipleMode = slotPageConfig.isMultipleCollectionFeatureEnabled === true
  useFocusEffect(
    useCallback(
      () =>
        selection.beginVisit({
          isMultipleMode,
          config: () => latest.current.slotPageConfig,
          handleErrors: failure => latest.current.handleErrors(failure),
          onLocked: () => navigation.navigate(RouteNames.NEW_PAYMENT_SUMMARY),
        }),
      [selection, isMultipleMode, navigation],
    ),
  )

  const isOfferAwaited = useShortWait(state.scan !== 'loading' && state.instantSlot.isLoading)

  /** A link can lead to another screen that empties the cart behind this one. Then there is nothing to book. */
  function confirmSlot(collection: number) {
    if (getIsCartEmpty(store.getState())) navigation.navigate(RouteNames.MEMBER_DETAILS)
    else selection.operations.confirmSlot(collection)
  }

  return {
    ...state,
    ...selection.operations,
    confirmSlot,
    slotPageConfig,
    isScreenLoading: isLoading || state.scan === 'loading' || isOfferAwaited,
    selectedSlots: selectedSlotsOf(state),
    noOfCollections: state.collections.length,
    collectionMeta: collectionMetaOf(state, slotPageConfig),
  }
}

/**
 * The slots wait this long for the instant slot. If its card came later, it would move the times while the customer
 * presses one.
 */
const LONGEST_WAIT_MS = 1_500

/** Whether the screen should still wait. After one wait that was too long, it never waits again. */
function useShortWait(isAwaited: boolean) {
  const [isOver, setOver] = useState(false)
  useEffect(() => {
    if (!isAwaited) return
    const timer = setTimeout(() => setOver(true), LONGEST_WAIT_MS)
    return () => clearTimeout(timer)
  }, [isAwaited])
  return isAwaited && !isOver
}
