import { useNavigation, useRoute } from '@react-navigation/native'
import { screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { InvestigationDetailsScreen } from '@/features/health-profile/parameter-details/InvestigationDetailsScreen'
import { pretendServer } from '@/testing/pretendedServer'
import { showScreen } from '@/testing/showScreen'

jest.mock('@/analytics/EventBroadcaster')

const VITAMIN_D = 291
const [BY_LIGHT, BY_WEIGHT] = [1, 2]

const vitaminD = (mappingId: number, investigation_value: string, unit: string) => ({
  master_investigation_detail: {
    investigation_id: VITAMIN_D,
    investigation_method_mapping_id: mappingId,
    investigation_name: 'Vitamin D',
    profile_name: 'Vitamin Profile',
    unit,
  },
  investigation_data_points: [{ id: mappingId, investigation_value }],
})

const newest = [vitaminD(BY_LIGHT, '21', 'ng/mL'), vitaminD(BY_WEIGHT, '96', 'nmol/L')]
const NO_CONDITIONS = { health_tags: [], health_tag_investigation_method_mapping_id_mapping: {} }
const answer = {
  investigations: newest,
  bookmarks: [],
  health_conditions: NO_CONDITIONS,
  profiles: [],
  pathologist_details: [],
}
const both = [BY_LIGHT, BY_WEIGHT].map(id => ({ master_investigation_method_mapping_id: id }))

const Shown = () => {
  const screenProps = { route: useRoute(), navigation: useNavigation() } as ComponentProps<
    typeof InvestigationDetailsScreen
  >
  return <InvestigationDetailsScreen {...screenProps} />
}

test.each([
  ['in its profile', { profiles: [{ profile_name: 'Vitamin Profile', investigations: both }] }],
  ['among the bookmarks alone', { bookmarks: [{ investigation_method_mapping_id: BY_WEIGHT }] }],
  ['in no section any more', {}],
])('a corrected value shows, and none by another method: %s', async (_place, sections) => {
  pretendServer(() => [200, { ...answer, ...sections }])
  const item = { ...vitaminD(BY_WEIGHT, '69', 'nmol/L'), sectionTitle: 'Vitamin Profile' }
  await showScreen(<Shown />, {
    name: 'HealthProfileInvestigationDetailScreen',
    params: { item, customerRelationId: 7 },
  })
  expect(await screen.findByText('96 nmol/L')).toBeOnTheScreen()
  expect(screen.getAllByTestId('measured value')).toHaveLength(1)
})
