/*
 * Renders the shared placeholder under the name "Lab report".
 */
import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const LabReportScreen = () => <NotBuiltYet name="Lab report" />
