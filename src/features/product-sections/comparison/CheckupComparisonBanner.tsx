/*
 * Shows the first two plans of the customer's city side by side, with a button that opens the plan
 * picker. The city code selects the comparison document, and its first two plans feed the compact
 * header and the parameters block. Pressing compare there calls comparePlans, which comes from the
 * same hook as the picker props spread into the modal, so banner and modal share that state.
 * During loading, made-up plans are laid out under a shimmer to hold the height; with no document
 * at the end of it, a fallback replaces the whole section.
 */
import { StyleSheet, View } from 'react-native'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { useLocationInfo } from '@/core/location/LocationContext'
import { CheckupComparisonModal } from '@/features/product-sections/comparison/CheckupComparisonModal'
import {
  serializeCheckup,
  type ComparisonCheckup,
} from '@/features/product-sections/comparison/comparisonPlans'
import { BlurryBall } from '@/features/product-sections/comparison/pictures/BlurryBall'
import { ComparisonHeader } from '@/features/product-sections/comparison/plan-cards/ComparisonHeader'
import { ParametersAndTat } from '@/features/product-sections/comparison/plan-cards/ParametersAndTat'
import { useCheckupComparison } from '@/features/product-sections/comparison/useCheckupComparison'
import { usePlanPicker } from '@/features/product-sections/comparison/usePlanPicker'
import { NoDataFallbackComponent } from '@/features/product-sections/frame/NoDataFallbackComponent'
import { Unreachable } from '@/platform/views/unreachable'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** The picker always starts with these two, even if the banner shows other plans. */
const SUGGESTED_PLANS = ['1004', '1002']

/**
 * Builds its data with serializeCheckup, as real plans do, so both have the same shape. The first
 * plan, for instance, gets a discount of '49', from (1224 - 619) * 100 / 1224 = 49.4.
 */
const expectedPlan = (id: number, name: string, consumerPrice: number, totalTestsPrice: number) => ({
  id,
  velzinId: '',
  name,
  profiles: [],
  data: serializeCheckup({
    id,
    velzinPackageId: id,
    consumerPrice,
    totalTestsPrice,
    appTatInformation: { tat_string: '15 hours' },
    numberOfParameters: 73,
  }),
})
/** Until the city's plans have come, the usual first two take their room, unseen. */
const EXPECTED_PLANS: ComparisonCheckup[] = [
  expectedPlan(1, 'Basic Health Checkup', 619, 1_224),
  expectedPlan(2, 'Vital Health Checkup', 2_149, 4_890),
]

/** The section that invites the customer to compare two full-body plans. */
export function CheckupComparisonBanner() {
  const { currentLocation } = useLocationInfo()
  // An empty city code falls back to the default too, not only a missing one.
  const { comparison, isLoading } = useCheckupComparison(currentLocation?.city_code || DEFAULT_CITY_CODE)
  const { picker, comparePlans } = usePlanPicker()
  // Has to come after the hooks above, since React needs them to run in the same order on every
  // render.
  if (!comparison && !isLoading) return <NoDataFallbackComponent />

  // Loading goes first, even if a document is already there. If the city has fewer than two plans,
  // nothing is drawn between the subtitle and the modal, as a comparison needs both.
  const [checkup1, checkup2] = isLoading ? EXPECTED_PLANS : (comparison?.checkups ?? [])
  const plans = checkup1 && checkup2 && (
    <>
      <ComparisonHeader checkup1={checkup1} checkup2={checkup2} isCompact />
      <ParametersAndTat
        checkup1={checkup1}
        checkup2={checkup2}
        isCompact
        onComparisonClick={() => comparePlans(SUGGESTED_PLANS)}
      />
    </>
  )
  return (
    <View style={styles.banner}>
      <BlurryBall size={60} style={styles.upperBall} />
      <BlurryBall size={24} style={styles.lowerBall} />
      <BlurryBall size={72} style={styles.leftBall} />
      <Text role="heading" style={styles.title}>
        Compare Checkups
      </Text>
      <Text style={styles.subtitle}>{"Compare & select what's best for you"}</Text>
      {isLoading ? (
        <Unreachable when style={styles.placeholder}>
          {plans}
          <Shimmer style={styles.shimmer} />
        </Unreachable>
      ) : (
        plans
      )}
      <CheckupComparisonModal {...picker} />
    </View>
  )
}

/**
 * The placeholder's size comes from the plans in it. The shimmer fills that box and lies above
 * them, and the box cuts it to its rounded corners.
 */
const styles = StyleSheet.create({
  banner: { alignItems: 'center', gap: 4, paddingHorizontal: 24, backgroundColor: Colors.white },
  upperBall: { top: 0, right: 0, opacity: 0.5 },
  lowerBall: { bottom: -12, right: 32, opacity: 0.4 },
  leftBall: { bottom: 32, left: -36, opacity: 0.7 },
  title: { fontFamily: Fonts.manropeExtraBold, fontSize: H(18), color: Colors.grey140, textAlign: 'center' },
  subtitle: {
    marginBottom: 12,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(13),
    color: Colors.grey80,
    textAlign: 'center',
  },
  placeholder: { alignSelf: 'stretch', alignItems: 'center', gap: 4, borderRadius: 24, overflow: 'hidden' },
  shimmer: { ...StyleSheet.absoluteFill, zIndex: 2 },
})
