/*
 * Gives the tracker's sheets a common behaviour and a common page frame. TrackerSheet presents the
 * app's bottom sheet on mount, so an owner shows it simply by rendering it. SheetPage puts a back
 * button and the caller's header above the content.
 */
import { useEffect, useRef, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { ChevronLeft } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

type TrackerSheetProps = { accessibilityLabel: string; onClose: () => void; children: ReactNode }

/** Opens when it is mounted, and moves out of sight when its owner removes it. */
export function TrackerSheet(props: TrackerSheetProps) {
  const sheet = useRef<SheetMethods>(null)
  // React fills the ref before effects run, so the sheet is there to be presented. The empty list
  // keeps later renders from presenting it again.
  useEffect(() => sheet.current?.present(), [])
  return <AppBottomSheet ref={sheet} modal scrollVIew {...props} />
}

/**
 * Limits the page on tall windows. With a share of 0.9, a window 800 high gives 720, while one 900
 * high would give 810 and is held at 760.
 */
const MOST_HEIGHT = 760

type SheetPageProps = { shareOfWindow: number; onBack: () => void; header: ReactNode; children: ReactNode }

/** Fills a sheet up to the same height, whatever it shows. */
export function SheetPage({ shareOfWindow, onBack, header, children }: SheetPageProps) {
  const { height } = useWindowDimensions()
  return (
    <View style={[styles.page, { height: Math.min(height * shareOfWindow, MOST_HEIGHT) }]}>
      <View style={styles.header}>
        <BasePressable accessibilityLabel="Back" hitSlop={8} onPress={() => onBack()}>
          <ChevronLeft size={H(26)} />
        </BasePressable>
        {header}
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flexShrink: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(8),
    paddingHorizontal: H(12),
    paddingBottom: V(12),
  },
})
