/*
 * Draws the bar above a record's file, with a way back, the record's name and date, and an
 * optional edit button. It keeps no state: the record, the icons and the edit action come from the
 * screen around it, and going back is left to the navigation. Whether a record can be edited is
 * decided by the caller, who passes no `onEdit` if it can't.
 */
import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { storedDateOf } from '@/core/dates/recordDates'
import type { ViewedRecord } from '@/features/health-records/recordRouteParams'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Picture, type PictureSource } from '@/ui/pictures/Picture'
import { Text } from '@/ui/text/Text'

type RecordHeaderProps = {
  record: ViewedRecord
  backIcon: PictureSource
  editIcon: PictureSource
  /** Missing if the record can't be edited. */
  onEdit?: () => void
}

/** This header doesn't handle Android's back button. An order's screen below a report or an invoice still does. */
export function RecordHeader({ record, backIcon, editIcon, onEdit }: RecordHeaderProps) {
  const navigation = useNavigation()
  // An empty text means that there is no date to show. The line is then left out, so that the name
  // stands alone in the middle of the bar.
  const date = storedDateOf(record)
  return (
    <View style={styles.header}>
      <BasePressable accessibilityLabel="Back" onPress={() => navigation.goBack()}>
        <Picture source={backIcon} style={styles.back} />
      </BasePressable>
      <View style={styles.titles}>
        <Text accessibilityRole="header" numberOfLines={1} style={styles.name}>
          {record.name}
        </Text>
        {date !== '' && <Text style={styles.date}>{date}</Text>}
      </View>
      {onEdit && (
        <BasePressable accessibilityLabel="Edit record" onPress={onEdit} customStyle={styles.edit}>
          <Picture source={editIcon} style={styles.editIcon} />
        </BasePressable>
      )}
    </View>
  )
}

/**
 * The titles take the width that the two buttons leave. A long name is therefore cut to one line
 * and can't push the edit button off the bar.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 6,
    paddingLeft: 16,
    paddingRight: 12,
  },
  back: { width: 50, height: 50 },
  titles: { flex: 1 },
  name: { fontFamily: Fonts.montserratSemiBold, fontSize: 16, lineHeight: 22, color: Colors.charcoal },
  date: { fontSize: 12, lineHeight: 16, color: Colors.slate },
  edit: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  editIcon: { width: 24, height: 24 },
})
