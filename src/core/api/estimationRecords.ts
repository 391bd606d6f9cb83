import { asId } from '@/core/api/customerRecords'
import type { Read } from '@/core/readers'
import { asBoolean, asItCame, asList, asNumber, asRecord, asText, required } from '@/core/readers'

/** An item of a patient that another of theirs already includes. */
const asPatientDuplicate = asRecord({
  test: required(
    asRecord({
      master_test_id: asId,
      master_package_id: asId,
      name: asText,
      test_price: asNumber,
      is_package: asBoolean,
    }),
  ),
  duplicateOf: asRecord({ name: asText }),
})
export type PatientDuplicate = Read<typeof asPatientDuplicate>

/** Prices, coupons and what was found twice. The screens that show an estimation know its other fields. */
export const asEstimation = asRecord({
  estimation_token: asText,
  voucher_details: asItCame,
  best_coupon: asItCame,
  order_details: asList(
    asRecord({ patientIdClient: asId, tests: asRecord({ duplicateTests: asList(asPatientDuplicate) }) }),
  ),
  slot_details_list: asList(asRecord({ slot_valid_time_in_seconds: asNumber })),
})
export type EstimationResponse = Read<typeof asEstimation>
