/*
 * Ties a bottom sheet to the flow's state and gives the sheets a common heading and note. The flow
 * names one sheet at a time; the `FlowSheet` with that name presents itself and the others dismiss
 * themselves. A dismissal is reported back through `flow.close`, which keeps state and screen in
 * step.
 */
import { useEffect, useRef, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { HelpFlow, HelpSheet } from '@/features/assisted-purchase/flow/helpFlow'
import { useHelpState } from '@/features/assisted-purchase/flow/useHelpFlow'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'

type FlowSheetProps = { flow: HelpFlow; sheet: HelpSheet; accessibilityLabel: string; children: ReactNode }

/** A sheet that is open while the flow names it. When the customer closes it, it tells the flow. */
export function FlowSheet({ flow, sheet, accessibilityLabel, children }: FlowSheetProps) {
  const handle = useRef<SheetMethods>(null)
  const isOpen = useHelpState(flow, state => state.sheet === sheet)
  // The sheet opens and closes through its ref, so a change of state has to be turned into a call.
  // This also runs after the first render, when a sheet that isn't named gets a `dismiss`. React
  // takes an effect's return value for a cleanup, so `present` and `dismiss` must return nothing.
  useEffect(() => (isOpen ? handle.current?.present() : handle.current?.dismiss()), [isOpen])
  return (
    <AppBottomSheet
      modal
      ref={handle}
      accessibilityLabel={accessibilityLabel}
      onDismiss={() => flow.close(sheet)}
    >
      {children}
    </AppBottomSheet>
  )
}

/**
 * Each line serves as its own key, so the lines of one heading must differ from each other.
 */
export const SheetHeading = ({ title, lines = [] }: { title: string; lines?: string[] }) => (
  <View style={styles.heading}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {lines.map(line => (
      <SheetNote key={line}>{line}</SheetNote>
    ))}
  </View>
)

export const SheetNote = ({ children }: { children: ReactNode }) => (
  <Text style={styles.note}>{children}</Text>
)

const styles = StyleSheet.create({
  heading: { paddingTop: 8 },
  title: {
    marginBottom: 4,
    fontFamily: Fonts.manropeBold,
    fontSize: H(16),
    lineHeight: H(24),
    textAlign: 'center',
  },
  note: {
    color: Colors.grey80,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(12),
    lineHeight: H(18),
    textAlign: 'center',
  },
})
