/*
 * Renders the shared placeholder under the name "Parameter".
 */
import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const InvestigationDetailsScreen = () => <NotBuiltYet name="Parameter" />
