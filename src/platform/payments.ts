export { payments } from './payments.web'
