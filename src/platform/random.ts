export { random } from './random.web'
