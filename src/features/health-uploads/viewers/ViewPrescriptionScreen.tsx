/*
 * Shows the shared placeholder under the name "Prescription" and takes no props.
 */
import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const ViewPrescriptionScreen = () => <NotBuiltYet name="Prescription" />
