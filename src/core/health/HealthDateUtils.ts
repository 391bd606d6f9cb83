// The app doesn't use this file at present.
// It gives all that health screens share under one name. Each piece lives with its subject: import it from there.

export { calculateAge } from '@/core/dates/birthDate'
export {
  formatDate,
  formatDateForKezReport,
  formatDateFromString,
  formatDateFromStringUtc,
  formatRecordTime,
  getDateFromString,
  getFormattedDate,
  recordDateOf,
} from '@/core/dates/recordDates'
export {
  CITIES,
  HEALTH_CITY_CODES as CITY_CODES,
  CITY_NAMES,
  getCityNameFromCode,
} from '@/core/health/healthCities'
export { getSampleIconUrl, serializeReportName } from '@/core/health/labReports'
export { createNumberArrayWithComma, toAbsoluteInteger } from '@/core/health/numbers'
export { DEFAULT_CITY_CODE } from '@/core/location/cities'
