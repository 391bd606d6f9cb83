import type { RefObject } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { Missing } from '@/core/useLoad'
import { AddMemberFooter } from '@/features/health-records/timeline/AddMemberFooter'
import type { MemberEntry } from '@/features/health-records/timeline/memberEntry'
import { MemberRow } from '@/features/profile/family/MemberRow'
import { NotLoaded } from '@/ui/failures/NotLoaded'
import { Colors } from '@/ui/kit/colors'
import { RadioMark } from '@/ui/pictures/checks'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetFlatList } from '@/ui/sheets/sheetParts'
import { SheetTitle } from '@/ui/sheets/SheetTitle'

type SelectMemberBottomSheetProps = {
  memberSheetRef: RefObject<SheetMethods | null>
  members?: MemberEntry[]
  /** Given if the family couldn't be loaded. */
  missing?: Missing
  selectedMember?: MemberEntry
  setSelectedMember: (member: MemberEntry) => void
  /** true on a member's own page. There, the customer switches to another member. */
  healthProfilePage?: boolean
  /** A choice turns off that page's sample values. */
  setIsVisualizing?: (isVisualizing: false) => void
}

/** Lets the customer choose whose records are shown, or add a new member. */
export function SelectMemberBottomSheet(props: SelectMemberBottomSheetProps) {
  const { memberSheetRef, members = [], missing, selectedMember, healthProfilePage = false } = props
  const { height } = useWindowDimensions()
  const title = healthProfilePage ? 'Switch Member' : 'Family and Friends'

  function choose(member: MemberEntry) {
    props.setSelectedMember(member)
    memberSheetRef.current?.close()
    props.setIsVisualizing?.(false)
  }

  return (
    <AppBottomSheet ref={memberSheetRef} scrollVIew title={title} maxDynamicContentSize={height - 200}>
      <SheetFlatList
        data={members}
        extraData={selectedMember}
        keyExtractor={({ id }) => String(id)}
        ListHeaderComponent={<SheetTitle>{title}</SheetTitle>}
        renderItem={({ item }) => {
          const isChosen = item.id === selectedMember?.id
          return (
            <View style={styles.row}>
              <MemberRow
                member={item}
                accessibilityRole="radio"
                aria-checked={isChosen}
                onPress={() => choose(item)}
              >
                <RadioMark isChosen={isChosen} />
              </MemberRow>
            </View>
          )
        }}
        ListFooterComponent={
          <>
            {missing && <NotLoaded what="family" {...missing} />}
            <AddMemberFooter />
          </>
        }
        style={styles.list}
        contentContainerStyle={styles.rows}
      />
    </AppBottomSheet>
  )
}

const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  rows: { paddingHorizontal: 20, paddingBottom: 12 },
  row: { borderBottomWidth: 1, borderColor: Colors.grey10 },
})
