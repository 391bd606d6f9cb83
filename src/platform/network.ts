export { network } from './network.web'
