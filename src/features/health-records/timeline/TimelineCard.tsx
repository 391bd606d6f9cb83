import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { Consultation } from '@/features/health-records/cards/Consultation'
import { EventCard } from '@/features/health-records/cards/EventCard'
import type { RecordCardProps } from '@/features/health-records/cards/recordChanges'
import { SelfNoteCard } from '@/features/health-records/cards/SelfNoteCard'
import { SelfTestCard } from '@/features/health-records/cards/SelfTestCard'
import type { MemberEntry } from '@/features/health-records/timeline/memberEntry'
import type { TimelineItem } from '@/features/health-records/timeline/timelineItems'

type TimelineCardProps = Pick<ComponentProps<typeof Consultation>, 'selectedDoctor' | 'doctorSheetRef'> &
  Pick<RecordCardProps<unknown>, 'refreshTimeline' | 'activeTab'> & {
    item: TimelineItem
    member?: MemberEntry
  }

export const TimelineCard = (props: TimelineCardProps) => (
  <View testID="record" style={styles.row}>
    <CardOfKind {...props} />
  </View>
)

function CardOfKind({ item, member, refreshTimeline, activeTab, ...doctorChoice }: TimelineCardProps) {
  const customer = member?.id === undefined ? undefined : member
  const list = { customer, refreshTimeline, activeTab }
  switch (item.type) {
    case 'event':
      return <EventCard item={item} {...list} />
    case 'note':
      return <SelfNoteCard item={item} id={customer?.id} {...list} />
    case 'consultation':
      return <Consultation item={item} {...doctorChoice} {...list} />
    case 'selfTest':
      return <SelfTestCard item={item} id={customer?.id} {...list} />
  }
}

const styles = StyleSheet.create({ row: { paddingBottom: 12 } })
