export const draftsBuy = {
  meta: (price: string, live: boolean) => (live ? price : `${price} · waits for verification`),
  liveTag: 'Live',
  draftTag: 'Draft',
  wait: (count: number) => (count === 1 ? '1 draft waits for you' : `${count} drafts wait for you`),
  waitMeta: 'Verify once, then you can publish.',
};
