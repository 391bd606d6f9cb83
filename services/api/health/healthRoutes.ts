import type { Route } from '../../server/exchange'
import type { CompanyState } from '../../state'
import { accountRoutes } from './accountRoutes'
import { consultationRoutes } from './consultationRoutes'
import { externalReportRoutes } from './externalReportRoutes'
import { healthFormRoutes } from './healthFormRoutes'
import { healthRecordRoutes } from './healthRecordRoutes'
import { investigationRoutes } from './investigationRoutes'
import { selfNoteRoutes } from './selfNoteRoutes'
import { timelineRoutes } from './timelineRoutes'
import { vitalRoutes } from './vitalRoutes'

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
