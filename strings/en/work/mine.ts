/** A member's list of what they asked for. */
export const mine = {
  word: {
    needs: 'Needs you',
    sent: 'Sent',
    paid: 'Paid',
    making: 'Being made',
    shipped: 'On its way',
    hold: 'On hold',
    done: 'Done',
    closed: 'Closed',
  },
  quoteMeta: (money: string) => `Price: ${money}`,
  neededMeta: (date: string) => `needed by ${date}`,
  mineNone: 'Nothing here yet',
  mineNoneIn: {
    needs: 'Nothing needs you now',
    going: 'Nothing is being made for you now',
    done: 'Nothing is finished yet',
  },
  mineRow: 'Made to order',
  mineNeeds: (count: number) => (count === 1 ? '1 needs you' : `${count} need you`),
  mineAll: (count: number) => (count === 1 ? '1 request' : `${count} requests`),
};
