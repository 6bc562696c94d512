/*
 * Shows how far a program is filled and lets it go out with days still empty. It keeps no state
 * and sends nothing itself: the parent opens it, starts the release and reports through `isBusy`
 * that it is running.
 */
import type { ProgramDetail } from '@/contract/programs';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { useTheme } from '@/kit/theme/useTheme';

interface ReleaseSheetProps {
  program: ProgramDetail;
  open: boolean;
  isBusy: boolean;
  onClose: () => void;
  onRelease: () => void;
}

/** Asks before a program goes out with empty days. */
export function ReleaseSheet({ program, open, isBusy, onClose, onRelease }: ReleaseSheetProps) {
  const words = useStrings().programs.builder;
  // Also true for a program without any days, since `every` holds for an empty list. The button
  // then gets a reason not to release.
  const isBlank = program.dayList.every(({ itemCount }) => itemCount === 0);
  return (
    <Sheet
      open={open}
      tall
      title={words.daysEmpty}
      subtitle={words.daysEmptyBody}
      onClose={onClose}
      footer={
        <Button title={words.releaseNow} loading={isBusy} whyNot={isBlank && words.new} onPress={onRelease} />
      }
    >
      <DaysBuilt program={program} />
    </Sheet>
  );
}

/** The days with something to do, and the first one without. */
function DaysBuilt({ program }: { program: ProgramDetail }) {
  const { c } = useTheme();
  const {
    programs,
    nicheA: { programs: words },
  } = useStrings();
  // Only the first empty day in list order is named. With items on days 1, 2 and 4 of 7, the card
  // lists 1, 2, 4 and then day 3. When no day is empty, that last row is left out.
  const empty = program.dayList.find(({ itemCount }) => itemCount === 0);
  return (
    <Card kind="list" divided>
      {program.dayList
        .filter(({ itemCount }) => itemCount > 0)
        .map(({ day, title }) => (
          <Row
            key={day}
            leading={<KitIcon name="check" size={18} color={c.ink} />}
            title={programs.dayTitle(day, title)}
            meta={words.built}
          />
        ))}
      {empty ? (
        <Row
          leading={<KitIcon name="clock" size={18} color={c.ink2} />}
          title={words.dayEmptyTitle(empty.day)}
          meta={words.fillLater}
        />
      ) : null}
    </Card>
  );
}
