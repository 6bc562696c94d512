export const convNiche = {
  buyCareer06: {
    labelFilter: 'Filter',
    purposeNewMeansPosted: 'New means posted in the last {0} days.',
    segNew: 'New',
    segClosingSoon: 'Closing soon',
    segSaved: 'Saved',
    noteCreatorChecksEvery: 'Somebody of the team reads every job before it is posted. Never pay to get one.',
  },
  buyGadget02: {
    titleDeals: 'Deals',
    subBookBuy: 'Book & buy · {0}',
    purposeDeals0Has: 'Deals that {0} has found. {1} may earn when you buy.',
    segOpen: 'Open',
    segClosed: 'Closed',
    noteTitleTomorrow: 'The first ends in 6 hours',
    noteAnd6Hours: 'Another one ends tomorrow.',
  },
  buyTrade07: {
    titleMarketNotes: 'Market notes',
    purposeOpenNotesAre: 'Open notes still run. Closed ones say how they ended.',
    segOpen: 'Open',
    segClosed: 'Closed',
    noteCreatorLine: 'A note is one person’s view, not advice for your money.',
    t0: '{0} · Bullish',
    m0Entry: 'Entry {0} · Target {1} · Stop loss {2}',
    m0Posted: '{0} · {1}',
  },
};
