export { productAnalytics } from './productAnalytics.web'
