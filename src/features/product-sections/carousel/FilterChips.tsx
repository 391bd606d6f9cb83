/*
 * Draws a horizontal row of chips, one for each filter, of which the one whose id equals the
 * active filter's is highlighted. While loading is set, grey shimmers stand in and the row can't
 * be scrolled. The component holds no state: a press hands the tag to onChoose, and the highlight
 * moves only when the parent passes a new active filter. Colours, borders and type come from the
 * kit's tokens, read once when the module loads.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { ScrollView, StyleSheet } from 'react-native'
import { SIDE_MARGIN } from '@/features/product-sections/sectionLayout'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { KitText } from '@/ui/kit/KitText'
import { Component } from '@/ui/kit/tokens'
import { H } from '@/ui/scale'

export type Filter = { id: number | string; name?: string }

/**
 * Generic over the tag, so that onChoose gives back the caller's own object with its extra fields,
 * not a bare Filter.
 */
type FilterChipsProps<Tag> = {
  filters: Tag[]
  active?: Filter
  loading?: boolean
  onChoose?: (tag: Tag) => void
}

/** Placeholders that fill a row until the chips have been loaded. */
const PLACEHOLDERS = 3

export function FilterChips<Tag extends Filter>({
  filters,
  active,
  loading,
  onChoose,
}: FilterChipsProps<Tag>) {
  // While loading, a known list keeps its length: five filters give five shimmers, and an empty
  // list gives three. Ids are compared strictly, so an active id of '7' doesn't highlight a tag
  // whose id is 7.
  return (
    <ScrollView
      horizontal
      scrollEnabled={!loading}
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {loading
        ? Array.from({ length: filters.length || PLACEHOLDERS }, (_, index) => (
            <Shimmer key={index} style={styles.placeholder} />
          ))
        : filters.map(tag => (
            <FilterComponent
              key={String(tag.id)}
              active={tag.id === active?.id}
              name={tag.name ?? ''}
              onPress={() => onChoose?.(tag)}
            />
          ))}
    </ScrollView>
  )
}

type FilterComponentProps = { active: boolean; name: string; onPress(name: string): void }

/**
 * The chosen chip ignores presses, so onPress runs only for a change of filter.
 */
function FilterComponent({ active, name, onPress }: FilterComponentProps) {
  return (
    // The same button in both states, so that a screen reader keeps its place.
    <BasePressable
      accessibilityRole="radio"
      aria-checked={active}
      hitSlop={{ top: 6, bottom: 6 }}
      noFeedback={active}
      onPress={() => !active && onPress(name)}
      customStyle={[styles.chip, active ? styles.active : styles.inactive]}
    >
      {active && <LinearGradient colors={Active.Container.Color.colors} style={styles.gradient} />}
      <KitText style={active ? styles.activeName : styles.inactiveName}>{name}</KitText>
    </BasePressable>
  )
}

/**
 * Must stand above the styles, which read these tokens as soon as the module loads.
 */
const { Active, Inactive } = Component.Chip.Filter

/**
 * Sizes are scaled with H, but the letter spacing is taken as it is.
 */
const nameStyle = ({ Typo, 'Font-Color': color }: typeof Active | typeof Inactive) => ({
  color,
  fontFamily: Typo.fontFamily,
  fontSize: H(Typo.fontSize),
  lineHeight: H(Typo.lineHeight),
  letterSpacing: Typo.letterSpacing,
})

/**
 * A placeholder is as tall as the smallest chip, 29 + 2 + 2 = 33 before scaling, so the row barely
 * moves when the chips come.
 */
const styles = StyleSheet.create({
  // Overlaps what is above and below, so that the chosen chip's shadow isn't cut off.
  row: { flexGrow: 0, marginVertical: -H(20) },
  chips: { gap: H(12), paddingHorizontal: SIDE_MARGIN, paddingTop: H(20), paddingBottom: H(50) },
  placeholder: { width: H(128), height: H(29), marginVertical: H(2), borderRadius: H(10) },
  chip: { minHeight: H(33), justifyContent: 'center', paddingHorizontal: H(20), borderRadius: H(8) },
  active: {
    borderWidth: Active.Container.Border.width,
    borderColor: Active.Container.Border.color,
    backgroundColor: withOpacity(Colors.astonGreen100, 0.9),
    boxShadow: `0px 6px 14px ${withOpacity(Colors.astonGreen100, 0.3)}`,
  },
  inactive: {
    borderWidth: Inactive.Container.Border.width,
    borderColor: Inactive.Container.Border.color,
    backgroundColor: Inactive.Container.Color,
  },
  gradient: { ...StyleSheet.absoluteFill, borderRadius: H(8) - 1 },
  activeName: nameStyle(Active),
  inactiveName: nameStyle(Inactive),
})
