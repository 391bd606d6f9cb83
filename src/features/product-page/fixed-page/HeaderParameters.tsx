/*
 * Shows up to two tiles in a tinted panel, one for the number of parameters and one for the report
 * time. The panel checks which facts exist and tells each tile whether it stands alone, which
 * changes its layout. Both kinds end in the same Tile, differing in icon, label and value.
 */
import { StyleSheet, View } from 'react-native'
import { pluralize } from '@/core/text'
import { blockStyles } from '@/features/product-page/fixed-page/blockStyles'
import { Parameters, Report, type BlockIcon } from '@/features/product-page/fixed-page/pictures/blockIcons'
import type { PageProduct } from '@/features/product-page/productPageData'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { AppText } from '@/ui/text/AppText'

type HeaderParametersProps = Pick<PageProduct, 'numberOfParameters' | 'appTatInformation'> & {
  /**
   * Left out, it counts as false, so the caller has to ask for the panel.
   */
  isVisible?: boolean
}

/** The number of parameters, and the time until the report comes. */
export function HeaderParameters({
  isVisible,
  numberOfParameters,
  appTatInformation,
}: HeaderParametersProps) {
  // Only a missing number hides this tile; a count of 0 is still shown.
  const hasCount = numberOfParameters !== undefined
  // A missing or empty duration hides the report tile, and its description is then not used
  // either.
  const duration = appTatInformation?.tat_string
  if (!isVisible) return null
  return (
    <View style={styles.panel}>
      {hasCount && <TestingParameter count={numberOfParameters} isAlone={!duration} />}
      {!!duration && (
        <ReportParameter label={appTatInformation.description} duration={duration} isAlone={!hasCount} />
      )}
    </View>
  )
}

const TestingParameter = ({ count, isAlone }: { count: number; isAlone: boolean }) => (
  <Tile
    Icon={Parameters}
    label="Testing for"
    value={`${count} ${pluralize('parameter', count)}`}
    isAlone={isAlone}
  />
)

const ReportParameter = ({
  label,
  duration,
  isAlone,
}: {
  /**
   * A missing or empty label gives way to "Reports within".
   */
  label?: string
  duration: string
  isAlone: boolean
}) => <Tile Icon={Report} label={label || 'Reports within'} value={duration} isAlone={isAlone} />

type TileProps = { Icon: BlockIcon; label: string; value: string; isAlone: boolean }

/**
 * A tile on its own has room to put label and value on one line; beside another it stacks them.
 * Being accessible as a whole, it is read out as one phrase.
 */
const Tile = ({ Icon, label, value, isAlone }: TileProps) => (
  <View accessible style={[blockStyles.withIcon, styles.tile]}>
    <Icon size={40} />
    <View style={[styles.texts, isAlone && styles.oneLine]}>
      <AppText style={styles.label}>{label}</AppText>
      <AppText style={styles.value}>{value}</AppText>
    </View>
  </View>
)

/**
 * The tiles grow to fill a row together, while maxWidth keeps a long one inside the panel.
 */
const styles = StyleSheet.create({
  // With large text the tiles wrap.
  panel: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    padding: 10,
    borderRadius: 8,
    backgroundColor: Colors.deepGreen20,
  },
  tile: { flexGrow: 1, maxWidth: '100%', gap: 6 },
  texts: { flexShrink: 1 },
  oneLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 4 },
  label: { fontFamily: Fonts.montserratMedium, fontSize: 10, lineHeight: 16 },
  value: { fontFamily: Fonts.montserratBold, fontSize: 12, lineHeight: 18, color: Colors.astonGreen100 },
})
