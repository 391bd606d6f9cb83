import type { Locator, Page } from '@playwright/test'

export const [BLOOD_COUNT, VITAMIN_B12, VITAL_CHECKUP] = [40, 6101, 12]

export const ESTIMATION = { path: '/order/customer/cart-estimation/' }

export const nameField = (card: Locator) => card.getByRole('textbox', { name: 'Full name' })
export const ageField = (card: Locator) => card.getByRole('textbox', { name: 'Age' })

/** The closed card of somebody who isn't in the order. */
export const tickOf = (page: Page, name: string) => page.getByRole('checkbox', { name })
