/** Of the switch in a group's settings, too. */
export const liveAdvice = {
  title: 'Live calls or advice',
  meaning:
    'Turn on if this group gives live market calls or advice. Only SEBI-registered creators can include such a group with a purchase.',
};
