/*
 * Shows the shared placeholder under the name "Report" and takes no props.
 */
import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const ReportPdfView = () => <NotBuiltYet name="Report" />
