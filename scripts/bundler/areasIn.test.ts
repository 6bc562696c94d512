/*
 * Checks which areas of the texts a piece of source code is found to use. Each row pairs a source
 * with the list expected for it, and one body runs them all, with `community.orders` given as an
 * area that counts apart from `community`.
 */
import areasIn from './areasIn';

// A nested part counts by itself only if it is given so: `{ orders, wide }` of `community` yields
// `community.orders` for the first, but the whole `community` for the second. Handing `community`
// on, as to `lineOf`, asks for the whole as well.
test.each([
  ['const { title } = useStrings().market;', ['market']],
  ['const strings = useStrings().market; strings.orders;', ['market']],
  ['const { market, shell: { me }, feed: words } = useStrings();', ['market', 'shell', 'feed']],
  ['const all = useStrings(); all.market.title; const { feed } = all; order.members;', ['market', 'feed']],
  ['stringsFor(activeLocale()).market.title', ['market']],
  ['const texts = () => stringsFor(locale); texts().market.title;', ['market']],
  ['function line({ id }: Order, { market }: Strings, en: Strings) { en.feed; }', ['feed', 'market']],
  ["type Texts = Pick<Strings, 'market' | 'feed'>;", ['market', 'feed']],
  ['ctx.strings.market.title', ['market']],
  ["const line = (texts: Strings['market']) => texts.orders;", []],
  ['const { ask } = useStrings().community.orders;', ['community.orders']],
  ['const { community: { orders: words }, feed } = useStrings();', ['feed', 'community.orders']],
  [
    '/** Of a community. */\nconst { community } = useStrings();\nreturn community.orders.ask(name);',
    ['community.orders'],
  ],
  ['const { market: { community }, feed } = useStrings();', ['market', 'feed']],
  ['const { orders, wide } = useStrings().community;', ['community.orders', 'community']],
  ['const texts = useStrings().community;\nconst { orders } = texts;', ['community.orders']],
  ["(texts: Strings['community']) => texts.orders;", ['community.orders']],
  ["(texts: Strings['community']['orders']) => texts.wide;", []],
  ['const { community } = useStrings();\nreturn lineOf(community);', ['community']],
  [
    'const { community } = useStrings();\nreturn isNew ? community.orders : lineOf({ community });',
    ['community.orders', 'community'],
  ],
])('%s', (source, areas) => {
  // Order matters here: toEqual compares the lists place by place.
  expect(areasIn(source, ['community.orders'])).toEqual(areas);
});
