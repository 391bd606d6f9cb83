/*
 * Lists what one patient has to prepare and which tests are taken, beside the patient's avatar.
 * Each part after the name appears only if the member has data for it: condition tags, the note
 * about the medic's visit, and the tests together with the checkups.
 */
import { StyleSheet, View } from 'react-native'
import { lookUp } from '@/core/plainObjects'
import type { CollectionGroup } from '@/features/cart/patients/collectionSelectors'
import { PatientAvatar } from '@/features/cart/patients/PatientAvatar'
import { PRE_REQUISITES_TO_ICONS_MAP_WITHOUT_BACKGROUND as ICONS } from '@/features/cart/pictures/preRequisites'
import { CollectionTag } from '@/features/slots/collections/CollectionTag'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** One patient's preparations for a collection, and their tests. */
export function MemberView({ member }: { member: CollectionGroup[number] }) {
  // The default covers missing `tags` only. `tests` and `checkups` are spread below, so they have
  // to be arrays.
  const { id, name, tags = [], tests, checkups, needsDrop } = member
  // Tests come before checkups under a common title: "Vitamin D" and "Thyroid", then "Full body".
  const items = [...tests, ...checkups]
  // The icon's name is looked up in the map of pictures, with an empty name if the tag has none. A
  // tag whose name finds no picture still shows its label.
  return (
    <View style={styles.card}>
      <PatientAvatar id={id} size={H(24)} />
      <View style={styles.details}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        {tags.map(({ icon = '', label }, index) => (
          <CollectionTag key={index} message={label} icon={lookUp(ICONS, icon)} type="Small" block />
        ))}
        {needsDrop && (
          <Listing
            title="Visit:"
            lines={['Medic will provide necessary apparatus/substance for the collection.']}
          />
        )}
        {items.length > 0 && <Listing title="Test/Checkup:" lines={items.map(title => `• ${title}`)} />}
      </View>
    </View>
  )
}

/**
 * A titled block with one text for each line. The caller adds any bullets, which is why the visit
 * note has none.
 */
const Listing = ({ title, lines }: { title: string; lines: string[] }) => (
  <View>
    <Text style={styles.title}>{title}</Text>
    {lines.map((line, index) => (
      <Text key={index} style={styles.line}>
        {line}
      </Text>
    ))}
  </View>
)

/**
 * `flex: 1` gives the details the width left beside the avatar, so long names and lines wrap
 * inside the card.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: H(10) },
  details: { flex: 1, gap: H(8) },
  name: { marginTop: H(2), fontFamily: Fonts.montserratSemiBold, fontSize: H(14), lineHeight: H(20) },
  title: { fontFamily: Fonts.montserratSemiBold, fontSize: H(12), lineHeight: H(20) },
  line: { color: Colors.grey80, fontSize: H(12), lineHeight: H(20) },
})
