export { system } from './system.web'
