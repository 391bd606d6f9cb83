export { splash } from './splash.web'
