import type { Route } from '../../server/exchange'
import type { CompanyState } from '../../state'
import { accountRoutes } from './accounts'
import { consultationRoutes } from './consultations'
import { externalReportRoutes } from './externalReports'
import { healthFormRoutes } from './forms'
import { investigationRoutes } from './investigations'
import { healthRecordRoutes } from './records'
import { selfNoteRoutes } from './selfNotes'
import { timelineRoutes } from './timeline'
import { vitalRoutes } from './vitals'

/** All that a family keeps with the company about its health. */
export const healthRoutes = (state: CompanyState): Route[] => [
  ...investigationRoutes(state),
  ...accountRoutes(state),
  ...timelineRoutes(state),
  ...consultationRoutes(state),
  ...selfNoteRoutes(state),
  ...vitalRoutes(state),
  ...healthRecordRoutes(state),
  ...externalReportRoutes(state),
  ...healthFormRoutes(state),
]
