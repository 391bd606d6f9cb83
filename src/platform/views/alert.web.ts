import type { ShowAlert } from './alert.types'

export const showAlert: ShowAlert = (title, message) => window.alert(`${title}\n\n${message}`)
