export { eventAnalytics } from './eventAnalytics.web'
