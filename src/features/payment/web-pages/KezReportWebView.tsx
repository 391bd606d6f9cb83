import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const KezReportWebView = () => <NotBuiltYet name="Kez report" />
