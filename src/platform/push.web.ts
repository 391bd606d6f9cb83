import { deviceId, outsideServices } from './outsideServices.web'
import type { PushListener, PushMessage, PushMessaging } from './push.types'

type Arrival = { message: PushMessage; opened?: boolean }

let handleInBackground: (message: PushMessage) => Promise<void> = async () => undefined

function onArrival(isMine: (arrival: Arrival) => boolean, listener: PushListener) {
  return outsideServices.on('push', data => {
    const arrival = data as Arrival
    if (isMine(arrival)) listener(arrival.message)
  })
}

export const push: PushMessaging = {
  setBackgroundHandler(handler) {
    handleInBackground = handler
    listenInBackground()
  },
  onMessage: listener => onArrival(({ opened }) => !opened && !document.hidden, listener),
  onOpened: listener => onArrival(({ opened }) => opened === true, listener),
  initialNotification: async () => undefined,
  onTokenRefresh: () => () => undefined,
  async getToken() {
    try {
      const answer = await outsideServices.post('/push/token/', { device: deviceId() })
      return (answer as { token: string }).token
    } catch {
      return undefined
    }
  },
}

let isListening = false
function listenInBackground() {
  if (isListening) return
  isListening = true
  onArrival(
    ({ opened }) => !opened && document.hidden,
    message => void handleInBackground(message),
  )
}
