/*
 * Shows a modal sheet that lists the app's permissions as the remote config describes them. The
 * config's switch goes to usePermissionConsent, which decides whether the customer still has to be
 * asked, and nothing is drawn until it says so. "Continue" first stores the consent and then
 * closes the sheet through its ref. The sheet reports its visibility back through endAsking, which
 * resets the asking state.
 */
import { useRef } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { PermissionRow } from '@/core/config/documents/permissionConfig'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { usePermissionConsent } from '@/features/auth/consent/usePermissionConsent'
import { permissionIcons } from '@/features/auth/pictures/permissionIcons'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { BottomSheetShell } from '@/ui/sheets/BottomSheetShell'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

/**
 * The content's height on a screen with enough room. With a window of 500 and insets of 24 and 0,
 * the content gets 500 - 24 - 0 - 24 = 452 instead.
 */
const CONTENT_HEIGHT = 550
/** On a low screen, at least this much of the app stays visible behind the sheet. */
const LEAST_MARGIN = 24

/** Explains which permissions the app will ask for. The customer can only press "Continue". */
export function PermissionsBottomSheet() {
  // A config without this document gives no switch and an empty list, so the sheet stays away.
  const { PERMISSION_CONFIG: { enable, permissions = [] } = {} } = useRemoteConfig().remoteConfig
  const { isAsked, endAsking, keepConsent } = usePermissionConsent(enable === true)
  const sheet = useRef<SheetMethods>(null)
  const { height } = useWindowDimensions()
  const { top, bottom } = useSafeAreaInsets()
  // This must stay below the hooks, since React needs the same hooks in the same order on every
  // render.
  if (!isAsked) return null
  return (
    <BottomSheetShell
      ref={sheet}
      accessibilityLabel="Permissions"
      setShow={endAsking}
      pressBehavior="none"
      isModal
      enableDynamicSizing
      // The finger scrolls the list; the sheet can't be dragged away anyhow.
      enableContentPanningGesture={false}
      customStyles={styles.sheet}
    >
      <View style={{ height: Math.min(CONTENT_HEIGHT, height - top - bottom - LEAST_MARGIN) }}>
        <PermissionsHeader />
        <ScrollView tabIndex={0} style={styles.list} contentContainerStyle={styles.rows}>
          {permissions.map((permission, index) => (
            <Permission key={index} permission={permission} />
          ))}
        </ScrollView>
        <View style={styles.footer}>
          <SubmitButton
            buttonText="Continue"
            textStyle={styles.button}
            onSubmit={() => void keepConsent().then(() => sheet.current?.close())}
          />
        </View>
      </View>
    </BottomSheetShell>
  )
}

const PermissionsHeader = () => <Heading style={styles.header}>Permissions</Heading>

/**
 * A row without an icon shows its texts alone.
 */
const Permission = ({ permission: { icon, title, subtext } }: { permission: PermissionRow }) => (
  <View style={styles.row}>
    {icon && permissionIcons[icon]}
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.subtext}>{subtext}</Text>
    </View>
  </View>
)

/**
 * The list takes the height that the header and the footer leave, which works because the
 * surrounding view has a fixed height. The footer's V(48) + V(32) holds the button and twice the
 * vertical padding of V(16), so a change of the padding needs a change of the height.
 */
const styles = StyleSheet.create({
  sheet: { backgroundColor: Colors.white },
  header: { paddingHorizontal: H(24), paddingTop: V(24), paddingBottom: V(8) },
  list: { flex: 1 },
  rows: { gap: V(20), paddingHorizontal: H(24), paddingVertical: V(12) },
  row: { flexDirection: 'row', gap: H(16) },
  texts: { flex: 1, gap: V(2) },
  title: { fontFamily: Fonts.montserratSemiBold, fontSize: H(14), lineHeight: H(20) },
  subtext: { color: Colors.grey80, fontSize: H(12), lineHeight: H(18) },
  footer: {
    height: V(48) + V(32),
    paddingHorizontal: H(24),
    paddingVertical: V(16),
    borderTopWidth: 1,
    borderTopColor: Colors.grey10,
  },
  button: { fontSize: H(16) },
})
