/*
 * Draws a bordered card for one collection: its ordinal heading, the number of patients, and below
 * a dashed line the preparations and tests of each member.
 */
import { StyleSheet, View } from 'react-native'
import type { CollectionGroup } from '@/features/cart/patients/collectionSelectors'
import { CollectionHeading } from '@/features/slots/collections/CollectionHeading'
import { MemberView } from '@/features/slots/collections/MemberView'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { Colors } from '@/ui/kit/colors'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * `collectionDetails` holds one entry for each member and may be empty.
 */
type CollectionViewProps = { collectionNumber: number; collectionDetails: CollectionGroup }

/** One collection, with everybody who takes part in it. */
export function CollectionView({ collectionNumber, collectionDetails: members }: CollectionViewProps) {
  // One member gives "Samples for 1 patient", two give "2 patients". Zero would read as singular
  // too, but the sentence is left out then.
  const patients = members.length > 1 ? 'patients' : 'patient'
  // The heading and divider don't depend on the members, so an empty collection still shows its
  // name.
  return (
    <View style={styles.block}>
      <CollectionHeading number={collectionNumber} fontSize={H(16)} />
      {members.length > 0 && (
        <Text style={styles.count}>{`Samples for ${members.length} ${patients} will be collected`}</Text>
      )}
      <DashedDivider
        dashSize={4}
        dashGap={2}
        thickness={1}
        color={Colors.grey20}
        marginTop={12}
        marginBottom={16}
      />
      <View style={styles.members}>
        {members.map((member, index) => (
          <MemberView key={index} member={member} />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { padding: H(16), borderWidth: 1, borderColor: Colors.grey10, borderRadius: H(16) },
  count: { marginTop: H(2), color: Colors.grey80, fontSize: H(12), lineHeight: H(18) },
  members: { gap: H(20) },
})
