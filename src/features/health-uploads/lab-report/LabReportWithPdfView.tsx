/*
 * Renders the shared placeholder, also under the name "Lab report".
 */
import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const LabReportWithPdfView = () => <NotBuiltYet name="Lab report" />
