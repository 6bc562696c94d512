import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import type { World } from '../world/World';

/** Something that the platform's people have to look at. */
interface Paper {
  personId: string;
  /** Names what is wrong; nothing is an approval. */
  decide: (failed: readonly string[]) => void;
}

interface WaitingPaper extends Paper {
  sentAt: number;
}

const waitingOf = keptFor((_world: World): { papers: WaitingPaper[] } => ({ papers: [] }));

/** By hand, a decision comes after a minute. */
const REVIEW_MS = 60_000;

export const sendForReview = (world: World, paper: Paper) =>
  void waitingOf(world).papers.push({ ...paper, sentAt: Date.now() });

function decideThose(world: World, isDue: (paper: WaitingPaper) => boolean, failed: readonly string[]) {
  const waiting = waitingOf(world);
  const due = waiting.papers.filter(isDue);
  waiting.papers = waiting.papers.filter((paper) => !due.includes(paper));
  for (const { decide } of due) decide(failed);
}

export const decidePapersOf = (world: World, personId: string, failed: readonly string[]) =>
  decideThose(world, (paper) => paper.personId === personId, failed);

everySecond((world) => decideThose(world, ({ sentAt }) => sentAt + REVIEW_MS < Date.now(), []));
