export const eventsMore = {
  kitNotIncludedNote: (wereSent: boolean) => (wereSent ? 'The kits have been sent' : 'The kits have run out'),
  kitNotIncludedMeta: (price: string) => `This ticket is ${price}, without the kit.`,
  kitClosedRow: (reason: string, date: string | null | undefined) =>
    reason === 'ship_by'
      ? `Kits were sent${date ? ` by ${date}` : ''}, so new tickets are for the class only.`
      : 'The kits ran out, so new tickets are for the class only.',
  kitIncluded: 'Kit included',
  kitNotIncluded: 'Kit not included',
  kitNotOnTicket: 'Your ticket is for the class only.',
  kitClosedNoSale: (reason: string) =>
    reason === 'ship_by' ? 'Closed: the kits have been sent' : 'Closed: the kits ran out',
  kitMeans: (note: string | null) =>
    note ? `a parcel comes to your home with ${note}.` : 'a parcel comes to your home.',
  kitShipBy: (day: string) => `To be sent by ${day}.`,
  kitAddressTitle: 'Where should the kit go?',
  kitAddressPurpose: (name: string) => `${name} posts it to this address`,
  kitAddressNeeded: 'Add the full address and a phone number for the kit.',
  kitPhone: 'Phone for the courier',
  kitShipsTo: 'Kit goes to',
  manage: { kitNotIncluded: 'Without kit', kitGiven: 'Kit address given', kitMissing: 'Kit address missing' },
  youNeed: 'You’ll need',
  parentStays: 'A parent stays along',
  parentStaysMeta: 'A parent or guardian must be there the whole time.',
  notIncluded: 'Not included',
  recordingFor: (days: number) => `Recording for ${days} ${days === 1 ? 'day' : 'days'}`,
  recordingForMeta: (days: number) =>
    days > 0
      ? `Watch it as often as you like for ${days} ${days === 1 ? 'day' : 'days'}.`
      : 'Watch it as often as you like.',
  recordingBy: (day: string) => `Recording comes by ${day}`,
  recordingUntil: (day: string) => `Recording until ${day}`,
  recordingClosed: (day: string) => `Recording closed on ${day}`,
  recordingClosedMeta: 'It can no longer be watched.',
};
