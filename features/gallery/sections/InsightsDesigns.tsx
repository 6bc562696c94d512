import { InsightsWideTop } from '@/features/studio/insights/InsightsWideTop';
import { WeekBars } from '@/features/studio/insights/WeekBars';
import { Card } from '@/kit/cards/Card';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

const WEEK = 7 * 86_400_000;
const NETS = [
  420_000, 510_000, 0, 380_000, 640_000, -50_000, 720_000, 690_000, 810_000, 760_000, 940_000, 580_000,
];

/** The last weeks up to now. */
const weeksOf = (nets: readonly number[]) => {
  const now = Date.now();
  return nets.map((net, at) => ({ start: new Date(now - (nets.length - 1 - at) * WEEK).toISOString(), net }));
};

function Samples() {
  return (
    <>
      <Sample label="What twelve weeks earned">
        <InsightsWideTop weeks={weeksOf(NETS)} />
      </Sample>
      <Sample label="Weeks with labels of their own">
        <Card>
          <WeekBars weeks={weeksOf([3, 0, 9, 12])} labelAt={(at) => String(at + 1)} />
        </Card>
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Insights', Samples };
