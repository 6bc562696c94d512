/*
 * Shows the step in which a list of paid people is uploaded, and what came of it. The parent owns
 * the picking and the upload and hands down the result; until there is one, the card offers to
 * choose a file and a line of text says more below. Once a result arrives, the same card shows its
 * counts and the button replaces the file, while the skipped lines are sorted, capped and listed
 * underneath. StepHead is shared with StartMove.
 */
import { View } from 'react-native';

import type { ImportRowIssue } from '@/contract/administration';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { StatTiles } from '@/kit/cards/StatTiles';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { MoveItem } from './designRows';
import type { CsvUploadResult } from './importCalls';
import { ManageMem13Section1 as SkippedRows } from './ManageMem13';

export function StepHead({ title, purpose }: { title: string; purpose: string }) {
  const { c } = useTheme();
  return (
    <View>
      <Text role="heading" style={[typeStyle('heading'), { color: c.ink, marginTop: 4 }]}>
        {title}
      </Text>
      <View style={{ marginTop: 4 }}>
        <PurposeLine text={purpose} />
      </View>
    </View>
  );
}

interface MoveCsvProps {
  needsApproval: boolean;
  /** The days to which people have paid count in the creator's own list alone. */
  isCreator: boolean;
  /**
   * Null until a file has been answered; it switches the button title, the counts and the closing
   * text together.
   */
  result: CsvUploadResult | null;
  uploading: boolean;
  onPick: () => void;
}

/** Whoever can't read which lines were left out can't mend them, and those people are asked to pay again. */
const SHOWN = 100;

/** Why a line may stand as it is, after those to mend: who pays twice, who has to pay, and a list of payments names everybody many times. */
const MAY_STAND = ['has_plan', 'over', 'twice'];

export const inOrder = (invalid: readonly ImportRowIssue[]) =>
  invalid.toSorted((a, b) => MAY_STAND.indexOf(a.reason) - MAY_STAND.indexOf(b.reason) || a.line - b.line);

/** The list of those who paid in the old place. */
export function MoveCsv({ needsApproval, isCreator, result, uploading, onPick }: MoveCsvProps) {
  const {
    importer: { invalidReasons },
    manageTab: { moveRun: words },
  } = useStrings();
  const skipped = inOrder(result?.invalid ?? []);
  // Sorting comes before the cut, so lines to mend are the last to fall off a long list.
  // Object.hasOwn keeps a reason such as "constructor" from finding an inherited member; a reason
  // without words is shown as its own code.
  const rows = skipped.slice(0, SHOWN).map(({ line, reason, value }): MoveItem => ({
    key: `${line} ${reason}`,
    text: words.line(line, Object.hasOwn(invalidReasons, reason) ? invalidReasons[reason]! : reason),
    meta: value ? `“${value}”` : undefined,
    lead: { k: 'tile', icon: 'alert', tone: 'red' },
  }));
  // Adds one closing row for what was cut: with 130 skipped lines, 100 are listed and this row
  // speaks of 30.
  if (skipped.length > SHOWN) rows.push({ text: '', meta: words.more(skipped.length - SHOWN) });
  // Counts the lines of all four outcomes, including the skipped ones beyond SHOWN: 40 added, 5
  // updated, 3 matched and 2 invalid make 50.
  const total = result && result.added + result.updated + result.matched + result.invalid.length;
  const purpose = needsApproval ? words.csvPurpose : words.csvCounts;
  return (
    <Stack>
      <StepHead title={words.csvTitle} purpose={`${purpose} ${isCreator ? words.csvTill : words.csvTeam}`} />
      <Card style={{ gap: 12 }}>
        <Row
          style={{ paddingHorizontal: 0, paddingVertical: 0 }}
          leading={<KitTile icon="file" tone="green" />}
          title={result?.name ?? words.noFile}
          meta={result ? words.fileMeta(total ?? 0, result.at) : words.noFileMeta}
          right={
            <Button
              variant="mini"
              miniTone="soft"
              title={result ? words.replace : words.choose}
              loading={uploading}
              onPress={onPick}
            />
          }
        />
        {result ? (
          <StatTiles
            stats={[
              { label: words.added, value: String(result.added), tone: 'green' },
              { label: words.updated, value: String(result.updated) },
              { label: words.already, value: String(result.matched) },
            ]}
          />
        ) : null}
      </Card>
      {skipped.length ? (
        <SkippedRows rowsSkippedTitle={words.skipped(skipped.length)} rowsSkipped={rows} />
      ) : null}
      {result ? null : (
        <Text variant="m" tone="meta">
          {words.csvOptional}
        </Text>
      )}
    </Stack>
  );
}
