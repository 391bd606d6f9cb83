import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { lineIcon, type IconProps } from '@/ui/pictures/LineIcon'

const sign = (Line: ComponentType<IconProps>, color: string, backgroundColor: string) => {
  const Sign = () => (
    <View style={[styles.disc, { backgroundColor }]}>
      <Line size={24} color={color} />
    </View>
  )
  return Sign
}

const PAGE = 'M14 3.5H7.5A1.5 1.5 0 0 0 6 5v14a1.5 1.5 0 0 0 1.5 1.5h9A1.5 1.5 0 0 0 18 19V7.5Zm0 0v4h4'

export const ReportSign = sign(
  lineIcon(`${PAGE}M9 16.5v-2.75m3 2.75V11m3 5.5V13`),
  Colors.deepGreen100,
  Colors.deepGreen10,
)
export const FailedReportSign = sign(lineIcon(`${PAGE}m-8 5.5 4 4m0-4-4 4`), Colors.red100, Colors.red10)
export const NoteSign = sign(
  lineIcon(
    'M11.5 5H6.5A1.5 1.5 0 0 0 5 6.5v11A1.5 1.5 0 0 0 6.5 19h11a1.5 1.5 0 0 0 1.5-1.5v-5M9.5 14.5l.6-2.9L17.4 4.3a1.4 1.4 0 0 1 2 0l.3.3a1.4 1.4 0 0 1 0 2L12.4 13.9Z',
  ),
  Colors.gold120,
  Colors.gold20,
)
/** A stethoscope. */
export const ConsultationSign = sign(
  lineIcon('M8 4H6v4.5a4 4 0 0 0 8 0V4h-2m-2 8.5v3a4.5 4.5 0 0 0 9 0v-2.25m0 0a1.75 1.75 0 1 0-.01 0Z'),
  Colors.orange120,
  Colors.orange20,
)

const styles = StyleSheet.create({
  disc: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
})
