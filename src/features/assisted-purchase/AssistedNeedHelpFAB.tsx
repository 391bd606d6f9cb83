/*
 * Shows a "Need Help?" button in the lower right corner and, after a press, the assistance
 * channels above it with a backdrop behind. One boolean tells whether the menu is open, and the
 * backdrop, the menu, the back button and the accessibility props follow it. An impression is
 * reported on mount, whether or not the menu is ever opened.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLocationInfo } from '@/core/location/LocationContext'
import { AssistedPurchase } from '@/features/assisted-purchase/AssistedPurchase'
import { AssistedPurchaseEvents } from '@/features/assisted-purchase/AssistedPurchaseEvents'
import { BasePressable } from '@/ui/basics/BasePressable'
import { ModalBackdrop } from '@/ui/dialogs/ModalBackdrop'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { useEdgeInset } from '@/ui/SafeArea'
import { Text } from '@/ui/text/Text'
import { useBackButton } from '@/ui/useBackButton'

type AssistedNeedHelpFABProps = {
  /** The route's name. */
  pageType: string
  /** The product that the page is about. */
  heading?: string
  /**
   * A positive value raises the button, a negative one lowers it.
   */
  positionYOffset?: number
}

const ABOVE_LOWER_EDGE = 94

/** A floating button that opens the channels as a menu. Its parent fills the screen, and has it as its last child. */
export function AssistedNeedHelpFAB({ pageType, heading, positionYOffset = 0 }: AssistedNeedHelpFABProps) {
  const [showAssistanceChannels, setShowAssistanceChannels] = useState(false)
  // Serves the backdrop and the back button. The button itself only opens, so pressing it again
  // leaves the menu open.
  const closeMenu = () => setShowAssistanceChannels(false)
  useBackButton(closeMenu, showAssistanceChannels, { withEscape: true })

  const { currentLocation } = useLocationInfo()
  // An effect event reads the page and the city when it runs without making them dependencies, so
  // a later change of city reports no second impression. If the city isn't known on mount,
  // cityCode is undefined.
  const reportImpression = useEffectEvent(() =>
    AssistedPurchaseEvents.needHelpFabImpression({
      pageName: pageType,
      cityCode: currentLocation?.city_code,
    }),
  )
  useEffect(() => reportImpression(), [])

  // With an inset of 34 and an offset of 20 this is 34 + 94 + 20 = 148. The measuring and the
  // style below take the same value, so change them together.
  const bottom = useEdgeInset('bottom') + ABOVE_LOWER_EDGE + positionYOffset
  const measure = useMeasuredBar(bottom)
  // "box-none" lets touches beside the button reach the page under the layer. The layer is modal
  // for screen readers only while the menu is open, as VoiceOver then skips its siblings, which
  // are the page itself.
  return (
    <View pointerEvents="box-none" accessibilityViewIsModal={showAssistanceChannels} style={styles.layer}>
      {showAssistanceChannels && <ModalBackdrop onClose={closeMenu} />}
      <View onLayout={measure} pointerEvents="box-none" style={[styles.corner, { bottom }]}>
        <BasePressable
          aria-expanded={showAssistanceChannels}
          hitSlop={8}
          onPress={() => setShowAssistanceChannels(true)}
          customStyle={styles.button}
        >
          <Text style={styles.label}>Need Help?</Text>
        </BasePressable>
        {showAssistanceChannels && (
          <View style={styles.menu}>
            <AssistedPurchase
              pageType={pageType}
              productHeading={heading}
              channelCalledFrom="need-help-fab"
              backgroundEnabled
              isPrescriptionChannelDisabled
              isChannelContentVertical
              alignChannelsVertically
              bottomShadowEnabled
            />
          </View>
        )}
      </View>
    </View>
  )
}

/**
 * The corner is held by its right and bottom edges, so an opened menu extends it up and to the
 * left while the button stays in place. The menu's bottom padding makes the space between them.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, zIndex: 999 },
  // The corner lies above the backdrop. Screen readers read the button first and then its menu, though the menu stands
  // above the button.
  corner: {
    position: 'absolute',
    right: 20,
    zIndex: 1000,
    flexDirection: 'column-reverse',
    alignItems: 'flex-end',
  },
  button: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: Colors.grey100,
    boxShadow: `0 2px 8px ${withOpacity(Colors.black, 0.25)}`,
  },
  label: { color: Colors.white, fontFamily: Fonts.manropeBold, fontSize: 12 },
  menu: { minWidth: 104, paddingBottom: 12 },
})
