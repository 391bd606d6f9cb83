import type { GivenSettings } from './givenSettings.types'

declare global {
  interface Window {
    /** Set by config.js, which lies beside the page. */
    patientSettings?: GivenSettings
  }
}

export const givenSettings: GivenSettings = window.patientSettings ?? {}
