import type { Test, TestSeries } from '@/contract/tests';
import { useDay } from '@/core/clock/useTimely';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';

import { useTestsCtx } from '../frame/useTestsCtx';
import { testLine } from './testLine';
import { useOpenTest } from './useOpenTest';

interface TestRowProps {
  test: Test;
  series: readonly TestSeries[];
  /** In place of the result, or the test's page. */
  onOpen?: (test: Test) => void;
}

/** One test in a list. */
export function TestRow({ test, series, onOpen }: TestRowProps) {
  const strings = useStrings();
  const locale = useLocale();
  const staff = useTestsCtx().staff && !test.asTaker;
  const openTest = useOpenTest();
  const words = strings.nicheA.tests;
  const now = useDay();
  const isDone = test.attempted && !staff;
  const isOpen = !staff && !test.locked && !test.attempted && test.state === 'open';
  const onPress = () => (onOpen ?? openTest)(test);
  const tile = isDone
    ? ({ icon: 'check', tone: 'green' } as const)
    : test.locked
      ? ({ icon: 'lock', tone: 'gold' } as const)
      : ({ icon: test.kind === 'daily_quiz' ? 'zap' : 'file', tone: 'blue' } as const);
  const action = staff ? words.manage : isDone ? words.result : isOpen ? words.start : words.see;
  return (
    <Row
      wrap
      leading={<KitTile {...tile} />}
      title={test.title}
      meta={
        test.platformUnlisted
          ? strings.unlisted.line(test.platformUnlisted.reason)
          : testLine(test, strings, { staff, locale, series, now })
      }
      right={<Button variant="mini" miniTone={isOpen ? 'p' : 'soft'} title={action} onPress={onPress} />}
      onPress={onPress}
    />
  );
}
