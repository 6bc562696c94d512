/*
 * Shows two home designs from fixed rows, and a live scroll area that tries out the dock of
 * section headings. The two designs share their rows and press handlers, which answer with a
 * toast. In the dock sample one hook supplies the scroll props, the refs and the values that the
 * bar below the scroll view reads.
 */
import { Animated, View } from 'react-native';

import { Home21, Home21Section1 } from '@/features/home/designs/Home21';
import { Home24, Home24Section1 } from '../pieces/home/Home24';
import { HomeDockBar } from '@/features/home/dock/HomeDockBar';
import { HomeDockProvider, HomeDockRow } from '@/features/home/dock/HomeDockRow';
import { useHomeDock } from '@/features/home/dock/useHomeDock';
import { TopButton } from '@/kit/buttons/TopButton';
import type { RowItem } from '@/kit/design/RowItem';
import { showToast } from '@/kit/dialogs/showToast';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

const row = (text: string, metaBold: string, meta: string, time: string): RowItem => ({
  text,
  metaBold,
  meta,
  time,
  lead: { k: 'logo', name: text },
});

const runners = row('Riverside Runners', 'Morning crew:', 'Same steps, six o’clock', '7:42 am');
const maths = row('Chalk & Talk Maths', 'Notice board:', 'Friday’s set is up', '6:10 am');
const kitchen = row('Tadka Table', 'Recipes:', 'दाल तड़का, बीस मिनट में', 'Yesterday');
const money = row('Ledger', 'Questions:', 'Is a term plan enough?', 'Yesterday');

/**
 * The title's number is plain text and is not counted from the list, so it must be changed by hand
 * when a row is added or removed.
 */
const home21Demo = {
  m: 'Saved at 7:45 am',
  yourCommunitiesTitle: 'Your 4 communities',
  yourCommunities: [runners, maths, kitchen, money],
};

const paused: RowItem = {
  text: 'Respawn Room',
  lead: { k: 'logo', name: 'Respawn Room' },
  metaType: { text: 'Paused by zelmora', tone: 'red' },
  meta: 'Read only',
  action: { label: 'Why?' },
};

/**
 * The paused row takes the place of the Ledger row, which keeps the list at the four that the
 * title names. The first row is a copy with a count, so the shared one stays unread-free in the
 * other design.
 */
const home24Demo = {
  badge: '3',
  yourCommunitiesTitle: 'Your 4 communities',
  yourCommunities: [{ ...runners, count: 3, unread: true }, paused, maths, kitchen],
};

/**
 * Returns a handler instead of showing the toast at once, so it can be called while props are
 * being built and the toast waits for the press.
 */
const says = (text: string) => () => showToast(text);
const presses = {
  onHeaderSearch: says('Search'),
  onOpen: ({ text }: RowItem) => showToast(text),
  onAction: says('Why?'),
};

/**
 * An empty list with an empty lookup: the dock row needs both props, but this sample has no
 * communities to give it.
 */
const NOBODY = { list: [], byId: {} };

/**
 * The provider passes the hook's api to the sections inside the scroll view, while the bar stays
 * outside it so that it does not scroll away. The box is only 260 high with hidden overflow, which
 * leaves content to scroll. The content view is marked as not collapsable so that Android keeps a
 * native view behind the ref.
 */
function Dock() {
  const { c } = useTheme();
  const { api: dock, cfg, contentRef, scrollProps, y, rowY } = useHomeDock();
  return (
    <View style={{ height: 260, overflow: 'hidden', backgroundColor: c.canvas }}>
      <Animated.ScrollView nestedScrollEnabled testID="dock" {...scrollProps}>
        <View ref={contentRef} collapsable={false}>
          <HomeDockProvider value={dock}>
            <Home21Section1 {...home21Demo} flush yourCommunities={[runners]} />
            <HomeDockRow {...NOBODY} top={DOCK_TOP}>
              <Home24Section1 {...home24Demo} flush />
            </HomeDockRow>
          </HomeDockProvider>
        </View>
      </Animated.ScrollView>
      <HomeDockBar cfg={cfg} y={y} rowY={rowY} inner={{ paddingHorizontal: pageX }} />
    </View>
  );
}

/**
 * Built once when the module loads, so it must stay below the toast helper it calls. The dock
 * component above may still name it, because it reads it only when it renders.
 */
const DOCK_TOP = <TopButton kitIcon="search" label="Search from the dock" onPress={says('Search')} />;

const Samples = () => (
  <>
    <Sample label="The dock: scroll past the second heading">
      <Dock />
    </Sample>
    <Sample label="Saved home">
      <Home21 {...home21Demo} {...presses} onHeaderBell={says('Alerts')} onTryAgain={says('Again')} />
    </Sample>
    <Sample label="Unread and paused">
      <Home24 {...home24Demo} {...presses} />
    </Sample>
  </>
);

export const section: GallerySection = { title: 'HomeDesigns', Samples };
