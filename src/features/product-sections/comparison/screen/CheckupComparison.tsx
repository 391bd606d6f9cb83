/*
 * Builds the comparison screen: a back link, a scrolling list of sections about two plans, the
 * cart's bar and the picker for other plans. The route's params lead to the plans, and the
 * sections that need both appear only when both are there. `isPickerShown` opens the picker and
 * also resets the accordion. `useRowReveal` ties the scroll view, the pinned row's layout and the
 * accordion together: the accordion reports where an opened profile begins, and `reveal` receives
 * that place.
 */
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { ScreenProps } from '@/core/navigation/routes'
import { CartBarSpace } from '@/features/cart/bar/CartBarSpace'
import { CartBarAndSheet } from '@/features/cart/CartBarAndSheet'
import { ComparisonModal } from '@/features/product-sections/comparison/picker/ComparisonModal'
import { ComparisonHeader } from '@/features/product-sections/comparison/plan-cards/ComparisonHeader'
import { ParametersAndTat } from '@/features/product-sections/comparison/plan-cards/ParametersAndTat'
import { About } from '@/features/product-sections/comparison/screen/About'
import { ChangePlanButton } from '@/features/product-sections/comparison/screen/ChangePlanButton'
import { ProfileAccordion } from '@/features/product-sections/comparison/screen/ProfileAccordion'
import { useComparedPlans } from '@/features/product-sections/comparison/screen/useComparedPlans'
import { useRowReveal } from '@/features/product-sections/comparison/screen/useRowReveal'
import { BackLink } from '@/ui/bars/BackLink'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { useEdgeInset } from '@/ui/SafeArea'
import { H, isCramped, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** The row with the plans' cards and cart buttons stays in view. */
const PINNED_ROWS = [1]

/** Two plans side by side, parameter by parameter. */
export function CheckupComparison({ route, navigation }: ScreenProps<'CheckupComparison'>) {
  const { comparison, checkup1, checkup2 } = useComparedPlans(route.params)
  const [isPickerShown, setIsPickerShown] = useState(false)
  const { list, onScroll, onPinnedLayout, reveal } = useRowReveal()
  // Holds both plans or nothing, so one check guards each section and the pinning.
  const pair = checkup1 && checkup2 && { checkup1, checkup2 }
  const memberId = route.params?.memberId
  // The array has two entries even if a plan is missing. It serves both as the picker's
  // preselection and as part of the accordion's key.
  const planIds = [checkup1?.velzinId ?? '', checkup2?.velzinId ?? '']

  // The empty dependency list ties the event to the screen's mount; changing plans doesn't send it
  // again.
  useEffect(() => {
    sendToAllServices(EventNames.comparisonPageViewed)
  }, [])

  // The event names the plans compared at the time of the press, before the picker can replace
  // them.
  function changePlan() {
    sendToAllServices(EventNames.plansChanged, {
      // Don't correct `category` and `city`: analytics' reports depend on these texts.
      category: 'checkup-category ',
      city: 'city',
      option1: checkup1?.data.name,
      option2: checkup2?.data.name,
    })
    setIsPickerShown(true)
  }

  // Used in one of two places: inside the list's first child on a cramped screen, otherwise after
  // the list, where it can float.
  const planChanger = <ChangePlanButton memberId={memberId} onPress={changePlan} />
  // The order of the list's children matters. `PINNED_ROWS` means index 1, the cards, so the title
  // and the in-page button share one View at index 0; another child before the cards would pin the
  // wrong row. The accordion's key joins the ids and the flag, as in "a,b,false", so a new plan,
  // or opening or closing the picker, mounts it afresh with its starting profile open.
  return (
    <View style={[styles.screen, { paddingTop: useEdgeInset('top') }]}>
      <View style={styles.inset}>
        <BackLink onPress={navigation.goBack} />
      </View>
      <ScrollView
        ref={list}
        onScroll={onScroll}
        scrollEventThrottle={16}
        stickyHeaderIndices={pair && PINNED_ROWS}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.inset}
      >
        <View>
          <Text role="heading" style={styles.title}>
            Compare Full Body Health Checkups
          </Text>
          {isCramped && planChanger}
        </View>
        {pair && (
          <View onLayout={onPinnedLayout}>
            <ComparisonHeader {...pair} memberId={memberId} />
          </View>
        )}
        {pair && <ParametersAndTat {...pair} />}
        {pair && <About {...pair} />}
        {pair && <ProfileAccordion key={[...planIds, isPickerShown].join()} {...pair} onOpenedAt={reveal} />}
        <View style={styles.belowButton} />
        <CartBarSpace memberId={memberId} />
      </ScrollView>
      {!isCramped && planChanger}
      <CartBarAndSheet />
      {comparison && (
        <ComparisonModal
          comparison={comparison}
          memberId={memberId}
          isComparisonModalVisible={isPickerShown}
          setIsComparisonModalVisible={setIsPickerShown}
          preSelectedCheckup={planIds}
        />
      )}
    </View>
  )
}

/**
 * `belowButton` adds V(100) after the last profile, so that it can be scrolled up from behind the
 * floating button.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  inset: { paddingHorizontal: H(20) },
  title: {
    marginTop: 4,
    marginBottom: 18,
    paddingHorizontal: H(32),
    fontFamily: Fonts.manropeExtraBold,
    fontSize: H(20),
    lineHeight: H(27),
    color: Colors.grey140,
    textAlign: 'center',
  },
  belowButton: { height: V(100) },
})
