/** A price that a creator sends for made-to-order work. */
export const quote = {
  version: (version: number) => `Price ${version}`,
  openUntil: (date: string) => `Open until ${date}`,
  state: { approved: 'Paid', replaced: 'Replaced', expired: 'Expired' },
  first: 'To begin',
  rest: 'When it is made',
  readyBy: 'Ready by',
  readyOn: (date: string) => `Ready by ${date}`,
  changes: 'Free changes',
  delivery: 'You get it as',
  deliveryKind: { file: 'Files', parcel: 'A parcel' },
  includes: 'Included',
  note: 'Note',
};
