/*
 * Draws a pressable row with a file's name and hands the file's address to openOutside. Both props
 * are optional and the address is passed on as it is, so OrdersList renders the row only when
 * fileUrl isn't empty.
 */
import { StyleSheet } from 'react-native'
import { openOutside } from '@/core/openOutside'
import { PrescriptionSign } from '@/features/cart/pictures/cartSigns'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { ChevronRight } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** Opens outside the app. */
export const PrescriptionFile = ({ fileUrl, fileName }: { fileUrl?: string; fileName?: string }) => (
  <BasePressable
    accessibilityRole="link"
    testID="prescription-file"
    onPress={() => void openOutside(fileUrl)}
    customStyle={styles.row}
  >
    <PrescriptionSign size={H(22)} />
    <Text numberOfLines={1} style={styles.name}>
      {fileName}
    </Text>
    <ChevronRight size={H(18)} />
  </BasePressable>
)

/**
 * The name takes the width that the two signs leave, so a long one is cut to one line and the
 * chevron stays in the row.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(10),
    paddingHorizontal: H(14),
    paddingVertical: H(10),
    borderWidth: 1,
    borderColor: Colors.grey10,
    borderRadius: 12,
    backgroundColor: Colors.white,
  },
  name: { flex: 1, fontSize: H(13), lineHeight: H(20) },
})
