import { stepsBack } from './backClosesWindow.web';

/** The back button of a phone's browser takes this step instead of leaving the page, until the answer is called. */
export function onStepBack(step: () => void): () => void {
  stepsBack.add(step);
  return () => void stepsBack.delete(step);
}
