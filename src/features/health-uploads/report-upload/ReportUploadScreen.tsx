import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const ReportUploadScreen = () => <NotBuiltYet name="Report upload" />
