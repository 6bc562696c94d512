/*
 * Lists one row for each kind of sale the plan has a fee for, with the free fee struck through and
 * the Pro fee after it.
 */
import { StyleSheet } from 'react-native';

import type { CreatorPlan } from '@/contract/plans';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

import { feePct } from './planFigures';

/**
 * Sets the order of the rows, whatever the order of plan.fees. Each name is also a key into the
 * titles and the fee notes, so a kind added here needs both texts.
 */
const KINDS = ['subscription', 'course', 'ticket'] as const;

/** The fees on the free plan against those on Pro. */
export function FeeTable({ plan }: { plan: CreatorPlan }) {
  const { growth, manageTab } = useStrings();
  return (
    <Card kind="list" divided>
      {KINDS.map((kind) => {
        // Fees of 500 and 250 basis points read 5% struck through, then 2.5%. A kind without a fee
        // gets no row.
        const fee = plan.fees.find((each) => each.kind === kind);
        if (!fee) return null;
        return (
          <Row
            key={kind}
            title={growth.plan.kinds[kind]}
            meta={manageTab.planState.feeMeta[kind]}
            right={
              <Text style={typeStyle('value')}>
                <Text variant="m" style={styles.struck}>
                  {feePct(fee.freeBps)}
                </Text>
                {` ${feePct(fee.proBps)}`}
              </Text>
            }
          />
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({ struck: { textDecorationLine: 'line-through' } });
