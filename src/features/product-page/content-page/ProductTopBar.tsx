/*
 * Keeps navigation, sharing and the cart within reach above the list, and reports each press under
 * the product's test name. The handlers act first and report afterwards. The bar itself doesn't
 * follow the scrolling: a small inner component subscribes to `isNameGone`, so a change there
 * renders just the name and not the buttons.
 */
import { useNavigation } from '@react-navigation/native'
import { useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames, type EventName } from '@/analytics/eventNames'
import { toastAlertMessage } from '@/core/messages/snackbar'
import type { Observable } from '@/core/observable'
import { useAppSelector } from '@/core/store/state'
import { selectCartItemsWithDetailsSortedByUpdatedAt } from '@/features/cart/cartSelectors'
import { CartIcon } from '@/features/product-page/content-page/pictures/topBarIcons'
import { reportPress } from '@/features/product-page/pageEvents'
import { nameOf, type ProductInformation } from '@/features/product-page/productPageData'
import { sharing } from '@/platform/device/other-apps/sharing'
import { Fading } from '@/platform/views/motion/fading'
import { BackLink } from '@/ui/bars/BackLink'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Magnifier, Share } from '@/ui/pictures/signs'
import { useEdgeInset } from '@/ui/SafeArea'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type ProductTopBarProps = NameProps & { pageWebUrl?: string; openBottomSheet: () => void }

export function ProductTopBar({ product, isNameGone, pageWebUrl, openBottomSheet }: ProductTopBarProps) {
  // This name is for the reports. The one on screen comes from `nameOf`.
  const productName = product.testName
  const navigation = useNavigation()
  // The bar reaches up behind the status bar: with an inset of 47 its content starts at 51.
  const paddingTop = useEdgeInset('top') + 4
  // The selector returns a number, which still compares equal when the cart's array is a new one
  // of the same length.
  const count = useAppSelector(state => selectCartItemsWithDetailsSortedByUpdatedAt(state).length)

  // Serves both the back arrow and the search button. Each returns to the previous screen, and
  // they differ in the event they report.
  function leave(event: EventName) {
    navigation.goBack()
    reportPress(event, productName)
  }

  async function share() {
    // Without a URL nothing is shared, and a rejected share becomes undefined. Neither case shows
    // the toast, but both go on to the report. As no sharing error gets past this line, the caller
    // can drop the promise with `void`.
    const outcome = pageWebUrl && (await sharing.share(pageWebUrl).catch(() => undefined))
    if (outcome === 'copied') toastAlertMessage('Link copied')
    reportPress(EventNames.shareIconClicked, productName)
  }

  function openCart() {
    openBottomSheet()
    reportPress(EventNames.cartIconClicked, productName)
  }

  // The middle part takes up the free width even when there is no name in it, so the buttons stay
  // at the right edge. The badge is drawn for an empty cart too, with a 0.
  return (
    <View style={[styles.bar, { paddingTop }]}>
      <BackLink onPress={() => leave(EventNames.bactIconClicked)} />
      <View style={styles.middle}>
        <Name product={product} isNameGone={isNameGone} />
      </View>
      <BasePressable
        aria-label="Search"
        onPress={() => leave(EventNames.searchBarClicked)}
        customStyle={styles.button}
      >
        <Magnifier size={H(22)} />
      </BasePressable>
      <BasePressable aria-label="Share" onPress={() => void share()} customStyle={styles.button}>
        <Share size={H(22)} />
      </BasePressable>
      <BasePressable aria-label={`Cart, ${count}`} onPress={openCart} customStyle={styles.button}>
        <View>
          <CartIcon size={H(22)} />
          <View style={styles.badge}>
            <Text maxFontSizeMultiplier={1} style={styles.count}>
              {count}
            </Text>
          </View>
        </View>
      </BasePressable>
    </View>
  )
}

type NameProps = { product: ProductInformation; isNameGone: Observable<boolean> }

/** The product's name, shown while the card with the name is out of sight. */
function Name({ product, isNameGone }: NameProps) {
  // React calls both functions detached from `isNameGone`, so they must work without `this`.
  // `current` has to return the same value until a change is announced.
  const isShown = useSyncExternalStore(isNameGone.subscribe, isNameGone.current)
  const name = nameOf(product)
  if (!isShown || !name) return null
  return (
    <Fading style={styles.nameBox}>
      <Text numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.name}>
        {name}
      </Text>
    </Fading>
  )
}

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    // Otherwise a line of the list could show between this bar and the tabs.
    marginBottom: -1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: 4,
    paddingLeft: H(20),
    paddingRight: H(10),
    backgroundColor: Colors.white,
    boxShadow: `0 2px 8px ${withOpacity(Colors.black, 0.08)}`,
  },
  middle: { flex: 1 },
  nameBox: { paddingLeft: H(10), borderLeftWidth: 1, borderLeftColor: Colors.grey20 },
  name: { fontFamily: Fonts.manropeBold, fontSize: H(13), lineHeight: H(17), color: Colors.grey140 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: -5,
    right: -2,
    minWidth: H(13),
    height: H(13),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 2,
    borderRadius: H(7),
    backgroundColor: Colors.orange100,
  },
  count: { fontFamily: Fonts.manropeExtraBold, fontSize: H(9), lineHeight: H(12), color: Colors.grey180 },
})
