/*
 * Shows the heading with an optional button, and below it the sign, title and description of a
 * place. While isLoading is set, a waiting text and two shimmer bars stand in for title and
 * description, in the same space. Hint is a separate coloured box for advice, which the caller
 * places beside the card.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { PlaceSign } from '@/features/address/PlaceSign'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type PlaceCardProps = {
  /**
   * Not shown while isLoading is set, even if it is given.
   */
  title?: string
  description?: string
  isLoading?: boolean
  /** A button at the end of the heading. */
  action?: ReactNode
}

/** The place that the pin stands on, under its heading. */
export function PlaceCard({ title, description, isLoading, action }: PlaceCardProps) {
  return (
    <View>
      <View style={styles.headingRow}>
        <Text accessibilityRole="header" style={styles.heading}>
          Your location is set to:
        </Text>
        {action}
      </View>
      <View aria-live="polite" style={styles.card}>
        <PlaceSign />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.title}>
            {isLoading ? 'Fetching location, please wait...' : title}
          </Text>
          {isLoading ? (
            <>
              <Shimmer style={styles.waitingLine} />
              <Shimmer style={[styles.waitingLine, styles.lastLine]} />
            </>
          ) : (
            <Text numberOfLines={2} style={styles.description}>
              {description}
            </Text>
          )}
        </View>
      </View>
    </View>
  )
}

/**
 * Without numberOfLines the text wraps as far as it needs.
 */
export const Hint = ({ children, numberOfLines }: { children: string; numberOfLines?: number }) => (
  <View style={styles.hint}>
    <Text numberOfLines={numberOfLines} style={styles.hintText}>
      {children}
    </Text>
  </View>
)

/**
 * Height of one description line, shared with the shimmer bars so that both states are equally
 * high. A bar is LINE - 6 high with a margin of 3 above and below, so it takes up LINE, and two
 * bars take up 2 * LINE, the description's minHeight.
 */
const LINE = H(17)

const styles = StyleSheet.create({
  headingRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  heading: { flexShrink: 1, fontFamily: Fonts.manropeSemiBold, fontSize: H(13), color: Colors.slate },
  card: { flexDirection: 'row', gap: H(12), marginTop: 10 },
  texts: { flex: 1 },
  title: { marginBottom: 2, fontFamily: Fonts.manropeExtraBold, fontSize: H(15), lineHeight: H(21) },
  // Always two lines high, so that the panel stands still while the place changes.
  description: { minHeight: 2 * LINE, fontSize: H(12), lineHeight: LINE, color: Colors.slate },
  waitingLine: { height: LINE - 6, marginVertical: 3, borderRadius: 4 },
  lastLine: { width: '55%' },
  hint: { paddingVertical: 10, paddingHorizontal: H(12), borderRadius: 10, backgroundColor: Colors.orange10 },
  hintText: { fontSize: H(11), lineHeight: H(16), color: Colors.orange140 },
})
