export { KeyboardProvider } from './keyboardProvider.web'
