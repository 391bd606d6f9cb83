const INCHES_PER_CM = 0.393701
const CM_PER_INCH = 2.54
const INCHES_PER_FOOT = 12

type Length = { feet: string | number; inches: string | number }

/** Heights are stored in centimetres and shown in feet and inches. */
export class MeasurementHelper {
  static cmToFeet(cm: number | string | undefined, withUnits = false): Length & { label: string } {
    const inTotal = (Number(cm) || 0) * INCHES_PER_CM
    const wholeFeet = Math.floor(inTotal / INCHES_PER_FOOT)
    const rest = Math.round(inTotal - wholeFeet * INCHES_PER_FOOT)
    const [feet, inches] = rest === INCHES_PER_FOOT ? [wholeFeet + 1, 0] : [wholeFeet, rest]
    return {
      feet: withUnits ? `${feet} feet` : feet,
      inches: withUnits ? `${inches} inches` : inches,
      label: feet || inches ? `${feet} feet ${inches} inches` : '',
    }
  }

  /** Accepts "5 feet" and "7 inches", too. Returns NaN if a part has no number. */
  static feetToCM({ feet, inches }: Length): number {
    const inTotal = parseInt(String(feet), 10) * INCHES_PER_FOOT + parseInt(String(inches), 10)
    return Math.round(inTotal * CM_PER_INCH * 100) / 100
  }
}
