export { engagement } from './engagement.web'
