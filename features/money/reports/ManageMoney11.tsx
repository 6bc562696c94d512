/*
 * Draws the page of downloadable reports as separate blocks that share one props type, so that
 * they can be shown together or picked one by one. ManageMoney11 stacks them all; the Reports
 * screen takes the rows and the two blocks below them and brings its own title and purpose. The
 * blocks read their own words and keep no state: which reports are being written comes in through
 * props, and presses go out through callbacks.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Tag } from '@/kit/marks/Tag';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';

import { MoneyHead } from '../designs/MoneyHead';
import { REPORTS, type ReportKind } from './exportReport';

export interface ManageMoney11Props {
  subPart?: string;
  onBack?: () => void;
  onDownload?: (report: ReportKind) => void;
  /** The reports that are being written. */
  loading?: readonly ReportKind[];
  /**
   * For the coming-soon row. When it is left out, the row gets no press handler.
   */
  onRowRow1?: () => void;
}

const useWords = () => useStrings().convModeration.manageMoney11;

/**
 * Typed by ReportKind, so a report added to REPORTS does not compile until it has an icon here.
 */
const ICONS: Record<ReportKind, KitIconName> = {
  sales: 'wallet',
  members: 'users',
  orders: 'box',
  students: 'book',
};

export function ManageMoney11Header({ subPart, onBack }: ManageMoney11Props) {
  const { titleReportsAndExport, subMoney0 } = useWords();
  return <MoneyHead title={titleReportsAndExport} sub={subMoney0} subPart={subPart} onBack={onBack} />;
}

export const ManageMoney11Purpose = () => <PurposeLine text={useWords().purposeDownloadYourData} />;
purposeBlock(ManageMoney11Purpose);

/**
 * Rows follow the order of REPORTS, and the words for title and meta are looked up by the same
 * kind. `loading` is a list because several reports may be in the works at once, and each button
 * checks for its own. Without onDownload the buttons get no handler, rather than one that would
 * call undefined.
 */
export function ManageMoney11Card({ onDownload, loading = [] }: ManageMoney11Props) {
  const words = useWords();
  return (
    <Card kind="list">
      {REPORTS.map((report) => (
        <Row
          key={report}
          wrap
          leading={<KitTile icon={ICONS[report]} size={36} />}
          title={words.reports[report]}
          meta={words.metas[report]}
          right={
            <Button
              variant="mini"
              miniTone="soft"
              title={words.download}
              aria-label={words.downloadOf(words.reports[report])}
              loading={loading.includes(report)}
              onPress={onDownload && (() => onDownload(report))}
            />
          }
        />
      ))}
    </Card>
  );
}

export const ManageMoney11Note = () => <Note kitIcon="lock" text={useWords().noteMemberFilesNever} />;

/**
 * The row carries a tag where the reports above have a download button, since there is nothing to
 * fetch yet.
 */
export function ManageMoney11Section1({ onRowRow1 }: ManageMoney11Props) {
  const { sectionComingSoon, row1MonthlyPDFReport, row1MetaEmailedOnThe, tagSoon } = useWords();
  return (
    <>
      <SectionLabel text={sectionComingSoon} />
      <Card kind="list">
        <Row
          wrap
          leading={<KitTile icon="file" tone="gold" size={36} />}
          title={row1MonthlyPDFReport}
          meta={row1MetaEmailedOnThe}
          right={<Tag label={tagSoon} tone="gold" style={{ alignSelf: 'center' }} />}
          onPress={onRowRow1}
        />
      </Card>
    </>
  );
}

/** A community's tables. */
export const ManageMoney11 = (props: ManageMoney11Props) => (
  <>
    <ManageMoney11Header {...props} />
    <ManageMoney11Purpose />
    <ManageMoney11Card {...props} />
    <ManageMoney11Note />
    <ManageMoney11Section1 {...props} />
  </>
);

/**
 * Only the sub part is filled in, so in the demo no button loads and none has a handler.
 */
export const manageMoney11Demo: ManageMoney11Props = { subPart: 'Riverside Runners' };
