/** The cart at the foot of a screen without the tab bar. Bar and sheet find out by themselves that it is missing. */
export { CartBarAndSheet as SearchTestsCheckupsCta } from '@/features/cart/CartBarAndSheet'
