import type { Pictures } from '../lib/picture';

const section = (name: string): Pictures[string] => ({ route: `/gallery?section=${name}`, as: 'member' });

/** The pieces of shops, events, calls and made-to-order work; `--height 2600` shows a section whole. */
export const pictures: Pictures = {
  'pieces rows': section('DesignRows'),
  'pieces page parts': section('PageParts'),
  'pieces products': section('Products'),
  'pieces events': section('Events'),
  'pieces calls and work': section('CallsAndWork'),
  'pieces share number': {
    ...section('CallsAndWork'),
    act: (page) => page.getByRole('button', { name: /₹599/ }).click(),
  },
};
