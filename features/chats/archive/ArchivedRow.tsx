import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

const ICON_PLACE = { marginHorizontal: 8, marginVertical: 4 };

/** Leads to the chats that were moved out of the way. */
export function ArchivedRow({ count, first = false }: { count: number; first?: boolean }) {
  const { c } = useTheme();
  const words = useStrings().chat.archive;
  return (
    <>
      {first ? null : <Hair inset={62} />}
      <Row
        chevron
        leading={<KitIcon name="archive" size={20} color={c.meta} style={ICON_PLACE} />}
        title={words.row(count)}
        onPress={() => goToTab(PLACE_HREF.archived)}
      />
    </>
  );
}
