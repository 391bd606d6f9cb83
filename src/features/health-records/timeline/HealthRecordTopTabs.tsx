import type { RefObject } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { MemberEntry } from '@/features/health-records/timeline/memberEntry'
import { RECORD_TABS, type RecordTab } from '@/features/health-records/timeline/recordTabs'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Bookmark, ChevronDown, FilledBookmark } from '@/ui/pictures/signs'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'

type HealthRecordTopTabsProps = {
  activeTab: RecordTab
  setActiveTab: (tab: RecordTab) => void
  /** The sheet that the first tab opens. */
  memberSheetRef: RefObject<SheetMethods | null>
  selectedMember?: MemberEntry
  isLoading: boolean
}

/** The tabs decide which records are listed, and the first tab also whose. */
export function HealthRecordTopTabs(props: HealthRecordTopTabsProps) {
  const { activeTab, setActiveTab, memberSheetRef, selectedMember, isLoading } = props

  function choose(tab: RecordTab) {
    setActiveTab(tab)
    if (tab.id === 'all') memberSheetRef.current?.snapToIndex(0)
  }

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.bar}>
      <View role="tablist" style={styles.tabs}>
        {RECORD_TABS.map(tab => (
          <TabItem
            key={tab.id}
            tab={tab}
            title={(tab.id === 'all' && selectedMember?.name) || tab.title}
            isActive={tab === activeTab}
            isLoading={isLoading}
            onPress={() => choose(tab)}
          />
        ))}
      </View>
    </ScrollView>
  )
}

type TabItemProps = {
  tab: RecordTab
  title: string
  isActive: boolean
  isLoading: boolean
  onPress: () => void
}

function TabItem({ tab, title, isActive, isLoading, onPress }: TabItemProps) {
  const color = isActive ? Colors.grey140 : Colors.grey80
  const BookmarkSign = isActive ? FilledBookmark : Bookmark
  return (
    <BasePressable
      accessibilityRole="tab"
      aria-selected={isActive}
      aria-busy={isActive && isLoading}
      onPress={onPress}
      customStyle={[styles.tab, isActive && styles.active]}
    >
      <Text numberOfLines={2} maxFontSizeMultiplier={1.4} style={[styles.title, { color }]}>
        {title}
      </Text>
      {tab.id === 'all' && <ChevronDown size={16} color={color} />}
      {tab.id === 'bookmarked' && <BookmarkSign size={16} color={color} />}
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, backgroundColor: Colors.white },
  tabs: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingBottom: 12 },
  tab: {
    minHeight: 44,
    maxWidth: 160,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    // Matters only for a long name in large text.
    paddingVertical: 4,
    borderWidth: 2,
    borderColor: Colors.grey10,
    borderRadius: 10,
    backgroundColor: Colors.white,
  },
  active: { borderColor: Colors.grey140 },
  title: { flexShrink: 1, fontFamily: Fonts.manropeBold, fontSize: 12, lineHeight: 16 },
})
