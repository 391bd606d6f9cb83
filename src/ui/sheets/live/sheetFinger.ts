/** In points. */
const SLACK: [number, number] = [-10, 10]

/**
 * If a finger first moves to the side, the touch is for the sheet's content. Android would still give it to the sheet,
 * and customers couldn't scroll a row sideways.
 */
export const onlyUpAndDown = { activeOffsetY: SLACK, failOffsetX: SLACK }
