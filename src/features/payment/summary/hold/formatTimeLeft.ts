const twoDigits = (count: number) => String(count).padStart(2, '0')

/** 61: "01m : 01s" */
export const formatTimeLeft = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60))}m : ${twoDigits(seconds % 60)}s`
