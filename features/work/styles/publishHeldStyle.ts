/*
 * Activates a style after a fresh read and returns its name, or null if it is gone or already
 * active.
 */
import { changeStyle, readStyles } from './styleCalls';

export async function publishHeldStyle(communityId: string, styleId: string) {
  const style = (await readStyles(communityId)).find(({ id }) => id === styleId);
  if (!style || style.active) return null;
  return (await changeStyle(communityId, styleId, { active: true })).name;
}
