export const tiers = {
  noneOnSale: 'No tickets are on sale right now.',
  pick: 'Pick a ticket',
  free: 'Free',
  from: (amount: string) => `From ${amount}`,
  soldOut: 'Sold out',
  ended: 'Sales have ended',
  opens: (day: string) => `On sale from ${day}`,
  closes: (day: string) => `Until ${day}`,
  left: (count: number) => `${count} left`,
  state: {
    not_started: 'Not on sale yet',
    on_sale: 'On sale',
    sold_out: 'Sold out',
    ended: 'Sales ended',
  },
};
