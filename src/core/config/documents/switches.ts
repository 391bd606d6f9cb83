export type Switch = { enable: boolean }

export const ON: Switch = { enable: true }
export const OFF: Switch = { enable: false }
