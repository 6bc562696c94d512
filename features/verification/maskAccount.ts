/** "•••• •••• 9012". */
export function maskAccount(number: string) {
  // Spaces must not count: "1234 5678 9012" has to end in 9012.
  const digits = number.replaceAll(/\s/g, '');
  return digits.length > 4 ? `•••• •••• ${digits.slice(-4)}` : digits;
}
