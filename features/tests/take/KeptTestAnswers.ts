import { useEffect } from 'react';

import { sendKept } from './answerSaver';
import { lastRun } from './keptRun';

async function sendThose() {
  const last = await lastRun();
  // Those of an earlier version, which did not note the community, wait for the test's own page.
  if (last?.communityId) await sendKept({ communityId: last.communityId, attemptId: last.run.id });
}

/** The phone may have ended the app before answers went out: they count only if they come in time. */
export function KeptTestAnswers() {
  useEffect(() => void sendThose().catch(() => undefined), []);
  return null;
}
