import { asTimelineResponse } from '@/core/api/health/healthRecords'
import { serializedTimeline } from '@/features/health-records/timeline/timelineItems'

const read = (answer: object) => serializedTimeline(asTimelineResponse(answer)!)

test('each entry becomes a row with its record, in the order of the entries', () => {
  const rows = read({
    timeline: [
      { id: 7, type: 'vitals', timestamp: '2024-05-04' },
      { id: 7, type: 'vz_reports', timestamp: '2024-05-09' },
      { id: 7, type: 'external_reports', timestamp: '2024-05-01' },
      { id: 7, type: 'self_notes', timestamp: null },
      { id: '7', type: 'consultations', timestamp: '2024-05-02' },
    ],
    vz_reports: [{ id: 7, lab_name: 'ours' }],
    external_reports: [
      { id: 7, lab_name: 'replaced' },
      { id: 7, lab_name: 'theirs' },
    ],
    self_notes: [{ id: 7, type: 'html' }],
    consultations: [{ id: 7, timestamp: '2024-04-30T10:00:00' }],
    vitals: [{ id: 7, vital: 'blood-sugar' }],
  })

  expect(rows).toMatchObject([
    { id: 7, type: 'selfTest', vital: 'blood-sugar', timestamp: '2024-05-04' },
    { id: 7, type: 'event', lab_name: 'ours', is_internal_report: true },
    { id: 7, type: 'event', lab_name: 'theirs' },
    { id: 7, type: 'note' },
    { id: 7, type: 'consultation', timestamp: '2024-04-30T10:00:00' },
  ])
  expect(rows[2]).not.toHaveProperty('is_internal_report')
  expect(new Set(rows.map(({ key }) => key)).size).toBe(rows.length)
})

test('an entry without a record or of an unknown kind gives no row', () => {
  const timeline = [
    { id: 1, type: 'consultations', timestamp: '' },
    { id: 2, type: 'self_notes', timestamp: '' },
    { id: 2, type: 'constructor', timestamp: '' },
  ]
  expect(read({ timeline, consultations: [{ id: 2 }] })).toEqual([])
})
