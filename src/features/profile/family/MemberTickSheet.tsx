import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ListedMember } from '@/features/profile/family/familyMembers'
import type { SheetRef } from '@/features/profile/leaveProfile'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { SheetFlatList } from '@/ui/sheets/sheetParts'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type MemberTickSheetProps = {
  ref: SheetRef
  title: string
  hint: string
  members: ListedMember[]
  renderMember: (member: ListedMember, index: number) => ReactNode
  /** Called by the back button. A sheet that is dragged down keeps its ticks. */
  onCancel: () => void
  buttons: ReactNode
}

/** Members to tick. The owner keeps the ticks, as closing the sheet unmounts its content. */
export function MemberTickSheet(props: MemberTickSheetProps) {
  const { ref, title, hint, members, renderMember, onCancel, buttons } = props
  return (
    <AppBottomSheet
      ref={ref}
      modal
      scrollVIew
      accessibilityLabel={title}
      snapPoints={['75%']}
      onBackPress={onCancel}
      footer={<View style={styles.buttons}>{buttons}</View>}
    >
      <View style={styles.heading}>
        <Heading style={styles.title}>{title}</Heading>
        <Text style={styles.hint}>{hint}</Text>
      </View>
      <SheetFlatList
        data={members}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item, index }) => <>{renderMember(item, index)}</>}
        style={styles.list}
        contentContainerStyle={styles.cards}
      />
    </AppBottomSheet>
  )
}

const styles = StyleSheet.create({
  heading: { gap: 4, paddingHorizontal: H(20), paddingTop: V(8), paddingBottom: V(12) },
  title: { fontFamily: Fonts.manropeExtraBold, fontSize: H(18), lineHeight: H(26) },
  hint: { fontSize: H(12), lineHeight: H(18), color: Colors.slate },
  list: { flex: 1 },
  cards: { gap: V(12), paddingHorizontal: H(20), paddingTop: 4, paddingBottom: V(16) },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: H(12),
    paddingHorizontal: H(20),
    paddingVertical: V(12),
    borderTopWidth: 1,
    borderColor: Colors.grey10,
  },
})
