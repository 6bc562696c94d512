import type { Page } from 'playwright-core';

/** Frames come a little early or late without any work behind it. */
const LATE_MS = 16.7 + 4;

interface Frames {
  /** Of 100 frames, how many came later than a display of 60 shows them. */
  latePercent: number;
  longestMs: number;
  /** What the page's own thread worked for each frame, whatever else the machine did. */
  workMs: number;
}

/** Runs in the page: scrolls its longest list to one end, and notes the time of each frame. */
const scroll = async ({ toEnd, perFrame }: { toEnd: boolean; perFrame: number }) => {
  const list = [...document.querySelectorAll('div')]
    .filter((each) => getComputedStyle(each).overflowY === 'auto')
    .toSorted((a, b) => b.scrollHeight - a.scrollHeight)[0]!;
  const left = () => (toEnd ? list.scrollHeight - list.clientHeight - list.scrollTop : list.scrollTop);
  const times: number[] = [];
  list.dispatchEvent(new WheelEvent('wheel', { deltaY: toEnd ? perFrame : -perFrame }));
  while (left() > 2) {
    times.push(await new Promise<number>(requestAnimationFrame));
    list.scrollTop += toEnd ? perFrame : -perFrame;
  }
  return times.slice(1).map((time, at) => time - times[at]!);
};

/** Throws the page's list all the way, as a thumb does, on a processor of a quarter of the speed. */
export async function scrollThrough(page: Page, toEnd: boolean, perFrame = 60): Promise<Frames> {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const worked = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000;
  };
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const before = await worked();
  const gaps = await page.evaluate(scroll, { toEnd, perFrame });
  const after = await worked();
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await session.detach();
  if (gaps.length < 10) throw new Error('The list did not scroll.');
  return {
    latePercent: (100 * gaps.filter((gap) => gap > LATE_MS).length) / gaps.length,
    longestMs: Math.max(...gaps),
    workMs: (after - before) / gaps.length,
  };
}
