import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import type { MergeGroup, RecordId } from '@/core/api/customerRecords'
import { CUSTOMER, type ListedMember, type MembersById } from '@/features/profile/family/familyMembers'
import { DismissModal } from '@/features/profile/family/merge/DismissModal'
import { MergeMemberCard } from '@/features/profile/family/merge/MergeMemberCard'
import { PrimaryProfileSheet } from '@/features/profile/family/merge/PrimaryProfileSheet'
import { SuggestionButtons } from '@/features/profile/family/merge/SuggestionButtons'
import { Merging } from '@/features/profile/family/pictures/familySigns'
import { sendProfileEvent } from '@/features/profile/sendProfileEvent'
import { useLastHeight } from '@/ui/basics/useLastHeight'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'

type MergeProfileCardProps = { group: MergeGroup; formattedMembers: MembersById; self: ListedMember }

/** Profiles that the service takes for the same person. The customer merges them or keeps them apart. */
export function MergeProfileCard({ group, formattedMembers, self }: MergeProfileCardProps) {
  const { customer, members, match_algo_version } = group
  const profiles = customer === undefined ? members : [CUSTOMER, ...members]
  const [selected, setSelected] = useState<RecordId[]>(profiles)
  const [isDismissing, setDismissing] = useState(false)
  const primarySheet = useRef<SheetMethods>(null)
  const people = { ...formattedMembers, [CUSTOMER]: self }
  const [first] = members
  const name = first === undefined ? '' : formattedMembers[first]?.name

  const [height, onLayout] = useLastHeight()

  if (isDismissing)
    return (
      <View style={[styles.card, { minHeight: height }]}>
        <DismissModal name={name} selectedMembersToDismiss={members} close={() => setDismissing(false)} />
      </View>
    )

  function dismiss() {
    setDismissing(true)
    sendProfileEvent(EventNames.dismissMergeClicked)
    sendProfileEvent(EventNames.dismissMergePopupShown)
  }

  function choosePrimary() {
    primarySheet.current?.present()
    sendProfileEvent(EventNames.mergeProfilesClicked)
  }

  return (
    <View onLayout={onLayout} style={styles.card}>
      <View style={styles.message}>
        <Merging size={H(22)} color={Colors.orange120} />
        <Text style={styles.text}>
          <Text style={styles.name}>{name} </Text>
          has {members.length} profiles. Do you want to merge them?
        </Text>
      </View>
      {profiles.map(id => (
        <MergeMemberCard
          key={id}
          data={id}
          formattedMembers={people}
          isSelected={selected.includes(id)}
          selectedMembers={selected}
          setSelectedMembers={setSelected}
        />
      ))}
      <SuggestionButtons
        name={name}
        left={{ label: 'Dismiss', onPress: dismiss }}
        right={{
          label: 'Merge Profiles',
          leftIcon: <Merging size={H(18)} color={Colors.white} />,
          disabled: selected.length < 2,
          onPress: choosePrimary,
        }}
      />
      <PrimaryProfileSheet
        ref={primarySheet}
        mergeCard
        match_algo_version={match_algo_version}
        customer={customer}
        selectedMembersToMerge={selected}
        formattedMembers={people}
        setSelectedMembersForManualMerge={() => undefined}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: V(10),
    marginBottom: V(12),
    padding: H(12),
    borderRadius: H(12),
    backgroundColor: Colors.orange10,
  },
  message: { flexDirection: 'row', alignItems: 'center', gap: H(8) },
  text: { flex: 1, fontSize: H(13), lineHeight: H(19) },
  name: { fontFamily: Fonts.montserratBold, fontSize: H(13) },
})
