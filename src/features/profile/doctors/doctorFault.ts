/** The fault in a doctor's typed name or number, if there is one. */
export function doctorFault(name: string, number: string): string | undefined {
  if (name.trim() === '') return 'Please enter a valid name'
  if (!/^[A-Za-z\s]+$/.test(name)) return 'Name should not contain special characters or numbers'
  if (!/^[6-9][0-9]{9}$/.test(number)) return 'Please enter a valid 10-digit phone number'
}
