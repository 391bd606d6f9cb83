/*
 * Joins a pill that opens itself with the sheet it brings up. `hasEntered` starts the pill's
 * animation, and a ref lets the press present the sheet without any state here. Nothing sets
 * `hasEntered` back to false, so the pill stays open as long as the button is mounted.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useReducedMotion } from 'react-native-reanimated'
import type { ContentPrimitive } from '@/features/product-page/content/contentDocument'
import { InViewPort } from '@/features/product-page/content-page/show-more/InViewPort'
import { Pill } from '@/features/product-page/content-page/show-more/Pill'
import { SectionSheet } from '@/features/product-page/content-page/show-more/SectionSheet'
import { BasePressable } from '@/ui/basics/BasePressable'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

type RevealingButtonProps = {
  text: string
  /** The section's title, which tells screen readers this button and sheet from the others. */
  title: string
  bottomSheetContent: ContentPrimitive[]
}

/** Opens a whole section in a sheet. */
export function RevealingButton({ text, title, bottomSheetContent }: RevealingButtonProps) {
  const sheet = useRef<SheetMethods>(null)
  // With reduced motion the state begins as true, so the pill is drawn open at once and nothing
  // moves.
  const [hasEntered, setEntered] = useState(useReducedMotion())
  // Waiting a frame lets the closed pill be rendered first, which gives the transitions their
  // starting values. The cleanup cancels a frame that is still due on unmount.
  useEffect(() => {
    const frame = requestAnimationFrame(() => setEntered(true))
    return () => cancelAnimationFrame(frame)
  }, [])

  return (
    <>
      <InViewPort onChange={isVisible => isVisible && setEntered(true)}>
        <BasePressable
          aria-label={`${text}: ${title}`}
          onPress={() => sheet.current?.present()}
          customStyle={styles.button}
        >
          <Pill text={text} hasEntered={hasEntered} />
        </BasePressable>
      </InViewPort>
      <SectionSheet ref={sheet} title={title} content={bottomSheetContent} />
    </>
  )
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center', alignItems: 'center', minWidth: 180, paddingVertical: 8 },
})
