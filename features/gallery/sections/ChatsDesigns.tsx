/*
 * Draws three chat list designs from fixed data: one for storage that is nearly full and two that
 * share a single set of rows. Two small builders make the rows, and a spread then adds or replaces
 * fields where a row needs a count, a dot, a tag or a button. Nothing is loaded and no handlers
 * are passed.
 */
import { Chats16 } from '../pieces/chat/Chats16';
import { TDlg12Pane, TDlg12Pane2 } from '../pieces/chat/TDlg12';
import type { RowItem } from '@/kit/design/RowItem';
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { DesignPage } from '../DesignPage';

const person = (text: string, meta: string, time: string): RowItem => ({
  text,
  meta,
  time,
  lead: { k: 'photo', name: text },
});
const group = (text: string, metaBold: string, meta: string, time: string): RowItem => ({
  text,
  metaBold,
  meta,
  time,
  lead: { k: 'mark', name: text, icon: 'groups' },
});

/**
 * The bar value is written by hand to agree with the two labels: 920 MB of 1 GB, counted as 1000
 * MB, gives 0.92. Change all three together.
 */
const chats16Demo = {
  hPart1: '920 MB',
  hPart2: '1 GB',
  barValue: 0.92,
  rows1: [
    { ...person('Neha Kulkarni', '23 h left', '7:05 am'), metaBold: '20 credits ·', count: 1, unread: true },
    { ...group('Morning crew', 'Imran:', 'Voice note · 0:42', '6:40 am'), count: 4, unread: true },
    person('Harpreet Singh', 'Video', 'Yesterday'),
    { ...group('Evening set', '', '', 'Tue'), metaType: { text: '₹499 a month', tone: 'gold' } },
  ] satisfies RowItem[],
};

/**
 * Both panes spread this one object, so an edit shows in both. Notice board sets its lead after
 * the spread, because the later key wins over the groups icon from the builder.
 */
const tDlg12Demo = {
  growPart: '7:45 am',
  emptyTitle: 'Couldn’t load Riverside Runners',
  rows1: [
    { ...group('Morning crew', 'Sunita:', 'Same steps, six o’clock', '7:42 am'), dot: true },
    person('Meera Joshi', 'How is the knee today?', '6:50 am'),
    {
      ...group('Notice board', '', 'Friday’s set is up', '6:10 am'),
      lead: { k: 'mark', name: 'Notice board', icon: 'mega' },
    },
    group('Doubts', 'Kabir:', 'Why is it minus here?', 'Yesterday'),
    person('Vikram Iyer', 'A term plan is enough.', 'Yesterday'),
    { ...group('Tax season', '', 'Ask before you file', ''), action: { label: 'Join', primary: true } },
  ] satisfies RowItem[],
};

const Samples = () => (
  <>
    <DesignPage label="Storage almost full">
      <Chats16 {...chats16Demo} />
    </DesignPage>
    <DesignPage label="Offline">
      <TDlg12Pane {...tDlg12Demo} />
    </DesignPage>
    <DesignPage label="A chat that did not load">
      <TDlg12Pane2 {...tDlg12Demo} />
    </DesignPage>
  </>
);

export const section: GallerySection = { title: 'ChatsDesigns', Samples };
