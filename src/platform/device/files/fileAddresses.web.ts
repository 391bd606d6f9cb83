const given = new Set<string>()

/**
 * The address at which this page finds a file that the customer picked or photographed. It works until they sign out.
 */
export function addressOf(file: Blob): string {
  const address = URL.createObjectURL(file)
  given.add(address)
  return address
}

export function withdrawAddresses(): void {
  given.forEach(address => URL.revokeObjectURL(address))
  given.clear()
}
