/** How people reach the grievance officer by email. */
export const officer = {
  noMail: 'No mail app is set up. The address is copied.',
  lostNumber: (address: string) => `No longer have this number? Write to ${address}`,
};
