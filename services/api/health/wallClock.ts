import { matching } from '../../server/fields'

/** A local date and time, without a zone. */
export const wallClock = matching(
  /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(\.\d{3})?$/,
  'Datetime has wrong format. Use YYYY-MM-DDTHH:mm:ss.SSS.',
)
