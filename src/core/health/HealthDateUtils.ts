// The app doesn't use this file at present.
// All date functions that health screens share, under one name. Import each from its own file if you can.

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
