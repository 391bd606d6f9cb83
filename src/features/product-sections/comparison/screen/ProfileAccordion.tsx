/*
 * Lists both plans' parameters by profile, in boxes that unfold, with one column for each plan.
 * `mergeProfiles` joins the plans' profiles, and each merged parameter carries the ids of the
 * plans that have it; the counts and the cells both read those ids. A press changes the open
 * profile's name, the box gets a new layout, and its place then goes to the caller.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { pluralize } from '@/core/text'
import type { ComparisonCheckup, PlanPair } from '@/features/product-sections/comparison/comparisonPlans'
import { Halves } from '@/features/product-sections/comparison/plan-cards/Halves'
import { boxStyles } from '@/features/product-sections/comparison/screen/boxStyles'
import {
  isInBoth,
  mergeProfiles,
  type MergedParameter,
  type MergedProfile,
} from '@/features/product-sections/comparison/screen/mergeProfiles'
import { Unfolding } from '@/platform/views/motion/unfolding'
import { BasePressable } from '@/ui/basics/BasePressable'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronDown } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type ProfileAccordionProps = PlanPair & {
  /** Called with the place in the list where the opened profile now begins. */
  onOpenedAt?: (top: number) => void
}

/** A box for each group of parameters. At most one is open. */
export function ProfileAccordion({ checkup1, checkup2, onOpenedAt }: ProfileAccordionProps) {
  // The first plan's first profile starts open. If that plan has no profiles, the name is
  // undefined and each box starts closed.
  const [openName, setOpenName] = useState(checkup1.profiles[0]?.name)
  // Stays false until the first press, so the box that is open from the start doesn't report its
  // place on mount. It is a ref because setting it needs no render.
  const wasPressed = useRef(false)

  // Pressing the open profile clears the name and closes it. Pressing another replaces the name,
  // so the old box closes in the same render.
  function toggle(name: string) {
    wasPressed.current = true
    easeInEaseOut()
    setOpenName(name === openName ? undefined : name)
  }

  // The boxes are returned without a View around them, so `layout.y` counts from the parent that
  // holds the accordion. A wrapper here would make it count from the wrapper instead, and
  // `onOpenedAt` would get the wrong place. Names serve as keys and as the open state, so they
  // must be unique among the merged profiles.
  return mergeProfiles(checkup1, checkup2).map(profile => {
    const isOpen = profile.name === openName
    return (
      <View
        key={profile.name}
        style={boxStyles.box}
        onLayout={({ nativeEvent }) => isOpen && wasPressed.current && onOpenedAt?.(nativeEvent.layout.y)}
      >
        <BasePressable
          aria-expanded={isOpen}
          onPress={() => toggle(profile.name)}
          customStyle={boxStyles.head}
        >
          <Text style={boxStyles.title}>{profile.name}</Text>
          <Halves
            left={<Count profile={profile} plan={checkup1} isOpen={isOpen} />}
            right={<Count profile={profile} plan={checkup2} isOpen={isOpen} />}
          />
        </BasePressable>
        <Unfolding isOpen={isOpen}>
          {profile.parameters.map(parameter => (
            <Halves
              key={parameter.name}
              left={<Parameter parameter={parameter} plan={checkup1} />}
              right={<Parameter parameter={parameter} plan={checkup2} />}
              halfStyle={styles.cell}
            />
          ))}
        </Unfolding>
      </View>
    )
  })
}

/**
 * Compares with `plan.id`, so the merged parameters must list that same id.
 */
const holds = (plan: ComparisonCheckup, parameter: MergedParameter) =>
  parameter.presentInCheckupIds.includes(plan.id)

function Count({
  profile,
  plan,
  isOpen,
}: {
  profile: MergedProfile
  plan: ComparisonCheckup
  isOpen: boolean
}) {
  // If a profile has 5 merged parameters and this plan has 3 of them, the count is 3 and its
  // column shows 2 dashes.
  const count = profile.parameters.filter(parameter => holds(plan, parameter)).length
  return (
    <View style={styles.count}>
      <Text style={styles.countText}>
        {count} {pluralize('Parameter', count)}
      </Text>
      <View style={isOpen && styles.turned}>
        <ChevronDown size={16} color={Colors.deepGreen100} />
      </View>
    </View>
  )
}

/**
 * The dash marks a parameter that this plan lacks but the merged profile lists. A name that both
 * plans share is plain and one that isn't shared is strong, so the differences stand out.
 */
function Parameter({ parameter, plan }: { parameter: MergedParameter; plan: ComparisonCheckup }) {
  if (!holds(plan, parameter)) return <Text style={boxStyles.plain}>-</Text>
  return <Text style={isInBoth(parameter) ? boxStyles.plain : boxStyles.strong}>{parameter.name}</Text>
}

const styles = StyleSheet.create({
  count: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  countText: {
    fontFamily: Fonts.manropeBold,
    fontSize: H(12),
    color: Colors.deepGreen100,
    textDecorationLine: 'underline',
  },
  turned: { transform: [{ rotate: '180deg' }] },
  cell: {
    justifyContent: 'center',
    paddingHorizontal: 10,
    paddingVertical: 9,
    borderTopWidth: 1,
    borderTopColor: Colors.grey10,
  },
})
