/*
 * Renders the shared placeholder under the name "Review".
 */
import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const ReviewParameter = () => <NotBuiltYet name="Review" />
