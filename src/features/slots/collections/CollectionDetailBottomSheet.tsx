/*
 * Shows a bottom sheet that explains one collection, or all of them with the reason for having
 * several. The owner holds the visibility and the ref, while the collections themselves are read
 * from the store by number. Closing starts at the ref, and the shell is given `setShow` to report
 * the change to the owner.
 */
import type { RefObject } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useAppSelector } from '@/core/store/state'
import { getCollectionDetails } from '@/features/cart/patients/collectionSelectors'
import { collectionName } from '@/features/slots/collections/CollectionHeading'
import { CollectionView } from '@/features/slots/collections/CollectionView'
import { AppButton } from '@/ui/buttons/AppButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { BottomSheetShell } from '@/ui/sheets/BottomSheetShell'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { BottomSheetViewComponent, SheetScrollView } from '@/ui/sheets/sheetParts'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type CollectionDetailBottomSheetProps = {
  showCollectionDetails: boolean
  /**
   * Handed to the shell. The sheet doesn't call it directly.
   */
  setShow: (isShown: boolean) => void
  /**
   * The "Got it" button closes the sheet through this ref, so it must be the one attached to the
   * shell.
   */
  collectionBottomSheetRef: RefObject<SheetMethods | null>
  /** The collection to show; 0 shows all of them. */
  collectionNumber: number
  /** "why" begins with the reason for having several. */
  type: 'why' | 'collection'
  /**
   * May be empty: the heading then stands without a paragraph.
   */
  collectionReason: string
}

/**
 * Serves as the visible heading and as the sheet's accessibility label when the number is 0.
 */
const WHY = 'Why multiple collections?'

/** The people of each collection, their tests, and the conditions, such as fasting. */
export function CollectionDetailBottomSheet(props: CollectionDetailBottomSheetProps) {
  const {
    showCollectionDetails,
    setShow,
    collectionBottomSheetRef,
    collectionNumber,
    type,
    collectionReason,
  } = props
  // While hidden, nothing below is mounted, so the list of collections doesn't listen to the store
  // either.
  if (!showCollectionDetails) return null
  // `type` decides whether the heading and reason appear, and `collectionNumber` decides the label
  // and the list. The two are independent props, so the owner has to pass a matching pair, such as
  // 0 with "why".
  return (
    <BottomSheetShell
      ref={collectionBottomSheetRef}
      name="CollectionDetailBottomSheet"
      accessibilityLabel={collectionNumber > 0 ? collectionName(collectionNumber) : WHY}
      setShow={setShow}
      hasList
      backgroundStyle={styles.background}
    >
      <BottomSheetViewComponent>
        {type === 'why' && (
          <View style={styles.why}>
            <Heading style={styles.heading}>{WHY}</Heading>
            {collectionReason !== '' && <Text style={styles.reason}>{collectionReason}</Text>}
          </View>
        )}
        <Collections collectionNumber={collectionNumber} />
        <View style={styles.end}>
          <AppButton
            type="primary"
            size="large"
            label="Got it"
            onPress={() => collectionBottomSheetRef.current?.close()}
          />
        </View>
      </BottomSheetViewComponent>
    </BottomSheetShell>
  )
}

/**
 * Lists the chosen collections in a scrolling area between the heading and the button.
 */
function Collections({ collectionNumber }: { collectionNumber: number }) {
  const collections = useAppSelector(getCollectionDetails(collectionNumber))
  // The limits follow the window: at a height of 800 the list takes between 160 and 400, which
  // leaves room for the heading and the button.
  const { height } = useWindowDimensions()
  // With 0 the groups are numbered by position, so index 1 becomes 2. With 3 the `||` keeps 3,
  // although the only group has index 0. A group without members becomes an empty array, so its
  // heading is still drawn.
  return (
    // The list takes the focus itself, as nothing in it does: otherwise a keyboard couldn't scroll it.
    <SheetScrollView
      tabIndex={0}
      style={{ minHeight: height * 0.2, maxHeight: height * 0.5 }}
      contentContainerStyle={styles.list}
    >
      {collections.map((members, index) => (
        <CollectionView
          key={index}
          collectionNumber={collectionNumber || index + 1}
          collectionDetails={members ?? []}
        />
      ))}
    </SheetScrollView>
  )
}

const styles = StyleSheet.create({
  background: { backgroundColor: Colors.white },
  why: {
    gap: H(6),
    paddingHorizontal: H(16),
    paddingTop: H(4),
    paddingBottom: H(16),
    borderBottomWidth: 1,
    borderBottomColor: Colors.grey10,
  },
  heading: { fontFamily: Fonts.montserratBold, fontSize: H(18), lineHeight: H(26) },
  reason: { color: Colors.grey80, fontSize: H(13), lineHeight: H(20) },
  list: { gap: H(12), paddingHorizontal: H(16), paddingVertical: H(12) },
  end: { alignItems: 'center', paddingTop: H(8), paddingBottom: H(16) },
})
