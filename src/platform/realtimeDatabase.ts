export { realtimeDatabase } from './realtimeDatabase.web'
