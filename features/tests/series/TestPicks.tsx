import type { Test } from '@/contract/tests';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { FirstRows } from '@/kit/list/FirstRows';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Stack } from '@/kit/page/Stack';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';

import { newestFirst } from '../quiz/quizMoments';

interface TestPicksProps {
  /** Those that no series has yet. */
  tests: readonly Test[];
  picked: readonly string[];
  onChange: (picked: string[]) => void;
}

/** Which tests belong to a series. */
export function TestPicks({ tests, picked, onChange }: TestPicksProps) {
  const { c } = useTheme();
  const words = useStrings().tests;
  if (tests.length === 0) return <Note kitIcon="info" text={words.noPicks} />;
  const count = tests
    .filter(({ id }) => picked.includes(id))
    .reduce((sum, { questionCount }) => sum + questionCount, 0);
  return (
    <Stack>
      <PurposeLine text={picked.length > 0 ? words.inAll(count) : words.pickTests} />
      <FirstRows rows={newestFirst(tests)}>
        {(rows) => (
          <Card kind="list" divided>
            {rows.map(({ id, title, questionCount }) => {
              const isOn = picked.includes(id);
              return (
                <Row
                  key={id}
                  wrap
                  role="checkbox"
                  accessibilityState={{ checked: isOn }}
                  title={title}
                  meta={words.questions(questionCount)}
                  right={isOn ? <KitIcon name="check" size={20} color={c.primary} /> : null}
                  onPress={() => onChange(isOn ? picked.filter((each) => each !== id) : [...picked, id])}
                />
              );
            })}
          </Card>
        )}
      </FirstRows>
    </Stack>
  );
}
