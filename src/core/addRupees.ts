/** Counts in whole paise, as fractions would make ₹299.29999999999995 of 99.1 and 200.2. A missing price adds nothing. */
export const addRupees = (prices: (number | undefined)[]): number =>
  prices.reduce<number>((paise, rupees = 0) => paise + Math.round(rupees * 100), 0) / 100
