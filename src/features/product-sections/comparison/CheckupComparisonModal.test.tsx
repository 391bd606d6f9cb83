/*
 * Tests the plan picker through its modal, with a pretended server that offers three plans. Host
 * plays the owner that keeps the visibility and the pre-selected ids, so the modal can empty them
 * as it does in use. The tests read the two slots as tabs, the plans as checkboxes and the way
 * onward as a button.
 */
import { NavigationContainer } from '@react-navigation/native'
import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import { useState } from 'react'
import type { RecordId } from '@/core/api/customerRecords'
import { CheckupComparisonModal } from '@/features/product-sections/comparison/CheckupComparisonModal'
import { OPTION_UNSELECTED } from '@/features/product-sections/comparison/picker/planSlots'
import { pretendServer } from '@/testing/pretendedServer'
import { lightTheme } from '@/ui/theme'

/**
 * The index sets the ids: Basic is 1001, Vital 1002 and Full 1003.
 */
const checkups = ['Basic', 'Vital', 'Full'].map((name, id) => ({
  id,
  name,
  velzinId: String(1001 + id),
  data: { id, velzinPackageId: 1001 + id, consumerPrice: 500, numberOfParameters: id },
}))

/** Asks for the picker from the start, before the plans have come. */
function Host({ wanted }: { wanted: RecordId[] }) {
  const [isVisible, setIsVisible] = useState(true)
  const [preSelected, setPreSelected] = useState(wanted)
  return (
    <NavigationContainer theme={lightTheme}>
      <CheckupComparisonModal
        isComparisonModalVisible={isVisible}
        setIsComparisonModalVisible={setIsVisible}
        preSelectedCheckup={preSelected}
        setPreSelectedCheckup={setPreSelected}
      />
    </NavigationContainer>
  )
}

/**
 * Waits for the title, which appears only once the plans have come, then lets pending updates
 * finish.
 */
async function open(wanted: RecordId[]) {
  pretendServer(() => [200, { result: { checkups } }])
  await renderAsync(<Host wanted={wanted} />)
  await screen.findByText('Full Body Checkup Plans')
  await act(async () => {})
}

const slot = (index: number) => screen.getAllByRole('tab')[index]!
/**
 * Matches part of the label, so a row may say more than the plan's name.
 */
const pick = (name: string) => fireEventAsync.press(screen.getByRole('checkbox', { name: new RegExp(name) }))
const go = () => screen.getByRole('button', { name: 'Compare plans' })

function expectSlots(first: string, second: string, active: number) {
  expect(slot(0)).toHaveTextContent(first)
  expect(slot(1)).toHaveTextContent(second)
  expect(slot(active)).toBeSelected()
}

// Ids may be numbers or text. As 1004 isn't among the three plans, its slot opens empty and
// becomes the active one.
test.each([
  [[1003, '1001'], 'Option 1Full', 'Option 2Basic', 1, true],
  [['1002', OPTION_UNSELECTED], 'Option 1Vital', 'SelectOption 2', 1, false],
  [['1004', '1002'], 'SelectOption 1', 'Option 2Vital', 0, false],
  [['', ''], 'SelectOption 1', 'SelectOption 2', 0, false],
])('opened with %j, the slots read "%s" and "%s"', async (wanted, first, second, active, canGo) => {
  await open(wanted)
  expectSlots(first, second, active)
  expect(go().props.accessibilityState.disabled).toBe(!canGo)
})

// Basic is already in the first slot, so the first press changes nothing. Full then replaces Vital
// in the active second slot. Once the first slot is pressed, Vital goes there and the second
// becomes active again.
test('a plan goes into the active slot, and never into both', async () => {
  await open(['1001', '1002'])
  await pick('Basic')
  expectSlots('Option 1Basic', 'Option 2Vital', 1)
  await pick('Full')
  expectSlots('Option 1Basic', 'Option 2Full', 1)
  await fireEventAsync.press(slot(0))
  await pick('Vital')
  expectSlots('Option 1Vital', 'Option 2Full', 1)
})
