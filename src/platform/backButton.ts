export { backButton } from './backButton.web'
