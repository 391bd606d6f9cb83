import { CITY_CODES } from '@/core/location/cities'

/** The content service knows two cities only under a neighbour's code. */
const CORRECTED: Partial<Record<string, string>> = {
  [CITY_CODES.FARIDABAD]: CITY_CODES.NOIDA,
  [CITY_CODES.DELHI_NCR]: CITY_CODES.GURUGRAM,
}

export const getCorrectedCityCode = (cityCode: string): string => CORRECTED[cityCode] ?? cityCode
