import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const Webview = () => <NotBuiltYet name="Web" />
