export { sessionRecording } from './sessionRecording.web'
