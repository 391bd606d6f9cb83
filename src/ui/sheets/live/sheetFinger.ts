/** In points. */
const SLACK: [number, number] = [-10, 10]

/**
 * A finger that first moves to the side is meant for what lies in the sheet. Android would give it to the sheet all the
 * same, and no row in it could be scrolled sideways.
 */
export const onlyUpAndDown = { activeOffsetY: SLACK, failOffsetX: SLACK }
