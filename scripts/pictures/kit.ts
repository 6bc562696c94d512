import type { Pictures } from '../lib/picture';

const section = (name: string): Pictures[string] => ({
  route: `/gallery?section=${encodeURIComponent(name)}`,
});

/** The kit's pieces; a window of `--height 4000` shows a section whole. */
export const pictures: Pictures = Object.fromEntries(
  ['Bars', 'Cards', 'Covers', 'Figures', 'Forms', 'Learn', 'Pages', 'Panes', 'SellingForms', 'States'].map(
    (name) => [`kit ${name}`, section(name)],
  ),
);
