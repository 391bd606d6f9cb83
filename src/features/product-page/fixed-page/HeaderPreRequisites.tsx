/*
 * Draws two rows, each an icon and a sentence: one about fasting, one about whom the product
 * suits. The parent decides whether the pair shows at all. The second row takes its icon and
 * sentence together from a table, and both rows go through the same small component, so they share
 * one layout.
 */
import { StyleSheet, View } from 'react-native'
import { lookUp } from '@/core/plainObjects'
import { blockStyles } from '@/features/product-page/fixed-page/blockStyles'
import {
  Fasting,
  ForEveryone,
  ForFemale,
  ForMale,
  type BlockIcon,
} from '@/features/product-page/fixed-page/pictures/blockIcons'
import type { PageProduct } from '@/features/product-page/productPageData'
import { AppText } from '@/ui/text/AppText'

type PreRequisiteProps = { icon: BlockIcon; message: string }

const FOR_EVERYONE = { icon: ForEveryone, message: 'Recommended for everyone' }
/**
 * Keyed by the text of `genderDescription`: "female" gives "Recommended for females". If the
 * look-up finds nothing, `FOR_EVERYONE` stands in.
 */
const FOR_GENDER: Record<string, PreRequisiteProps> = {
  male: { icon: ForMale, message: 'Recommended for males' },
  female: { icon: ForFemale, message: 'Recommended for females' },
}

type HeaderPreRequisitesProps = Pick<PageProduct, 'genderDescription' | 'isFastingRequired'> & {
  isVisible?: boolean
}

export function HeaderPreRequisites({
  isVisible,
  genderDescription = '',
  isFastingRequired,
}: HeaderPreRequisitesProps) {
  // `OldProductPage` also clears this flag for an empty gender, so the fasting row goes together
  // with the gender row.
  if (!isVisible) return null
  return (
    <View style={[blockStyles.block, styles.rows]}>
      <PreRequisite
        icon={Fasting}
        message={isFastingRequired ? '10-12 hours of fasting required' : 'No fasting required'}
      />
      <PreRequisite {...(lookUp(FOR_GENDER, genderDescription) ?? FOR_EVERYONE)} />
    </View>
  )
}

const PreRequisite = ({ icon: Icon, message }: PreRequisiteProps) => (
  <View style={blockStyles.withIcon}>
    <Icon />
    <AppText style={blockStyles.text}>{message}</AppText>
  </View>
)

const styles = StyleSheet.create({ rows: { gap: 12 } })
