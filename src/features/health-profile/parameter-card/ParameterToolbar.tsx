import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CardTab } from '@/features/health-profile/parameter-card/parameterState'
import { RemarksIcon, TrendIcon } from '@/features/health-profile/parameter-card/pictures/cardIcons'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import type { IconProps } from '@/ui/pictures/Sign'
import { Bookmark, FilledBookmark } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

const TABS = {
  trend: { label: 'Trend', spoken: 'Trend of', Icon: TrendIcon },
  remarks: { label: 'Remarks', spoken: 'Remarks on', Icon: RemarksIcon },
} as const satisfies Record<
  CardTab,
  { label: string; spoken: string; Icon: ComponentType<IconProps & { accent?: string }> }
>

type ParameterToolbarProps = {
  /** The parameter's name. */
  name: string
  /** The tabs that the card can unfold. */
  tabs: CardTab[]
  openTab?: CardTab
  onPressTab: (tab: CardTab) => void
  isBookmarked: boolean
  isBookmarkBusy?: boolean
  onPressBookmark: () => void
}

/** The buttons at the lower edge of a parameter's card. */
export const ParameterToolbar = (props: ParameterToolbarProps) => (
  <View style={styles.bar}>
    {props.tabs.map(tab => (
      <TabToggle
        key={tab}
        tab={tab}
        name={props.name}
        isOpen={tab === props.openTab}
        onPress={() => props.onPressTab(tab)}
      />
    ))}
    <BasePressable
      accessibilityRole="checkbox"
      accessibilityLabel={`Bookmark ${props.name}`}
      aria-checked={props.isBookmarked}
      aria-busy={props.isBookmarkBusy}
      disabled={props.isBookmarkBusy}
      onPress={props.onPressBookmark}
      customStyle={[styles.bookmark, props.isBookmarkBusy && styles.busy]}
    >
      {props.isBookmarked ? <FilledBookmark size={20} color={Colors.orange100} /> : <Bookmark size={20} />}
    </BasePressable>
  </View>
)

type TabToggleProps = { tab: CardTab; name: string; isOpen: boolean; onPress: () => void }

function TabToggle({ tab, name, isOpen, onPress }: TabToggleProps) {
  const { label, spoken, Icon } = TABS[tab]
  return (
    <BasePressable
      accessibilityLabel={`${spoken} ${name}`}
      aria-expanded={isOpen}
      onPress={onPress}
      customStyle={styles.touchArea}
    >
      <View style={[styles.toggle, isOpen && styles.openToggle]}>
        <Icon
          size={16}
          color={isOpen ? Colors.grey100 : Colors.slate}
          accent={isOpen ? Colors.orange100 : undefined}
        />
        <Text style={[styles.label, isOpen && styles.openLabel]}>{label}</Text>
      </View>
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingLeft: 8,
    borderTopWidth: 1,
    borderColor: Colors.grey10,
  },
  touchArea: { minHeight: 44, justifyContent: 'center' },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 16,
  },
  openToggle: { backgroundColor: Colors.grey05 },
  label: { fontFamily: Fonts.manropeSemiBold, fontSize: 12, lineHeight: 18, color: Colors.slate },
  openLabel: { fontFamily: Fonts.manropeBold, color: Colors.grey100 },
  bookmark: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center', marginLeft: 'auto' },
  busy: { opacity: 0.3 },
})
