import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const TrackingPageWebView = () => <NotBuiltYet name="Tracking page" />
