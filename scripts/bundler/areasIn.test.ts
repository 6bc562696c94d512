import areasIn from './areasIn';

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
])('%s', (source, areas) => {
  expect(areasIn(source)).toEqual(areas);
});
