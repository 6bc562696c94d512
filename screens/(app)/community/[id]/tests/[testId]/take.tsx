/*
 * Starts a test or first offers the practice picker. Parameters other than the two ids are
 * gathered as wishes: choosesPractice selects the branch, and practiceWish turns them into Start's
 * setting.
 */
import { PracticePicker } from '@/features/tests/take/PracticePicker';
import { Start } from '@/features/tests/take/Start';
import { choosesPractice, practiceWish } from '@/features/tests/take/takeParams';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function TakeTest() {
  const { id, testId = '', ...wished } = useCommunityParams();
  return choosesPractice(wished) ? (
    <PracticePicker communityId={id} testId={testId} />
  ) : (
    <Start communityId={id} testId={testId} practice={practiceWish(wished)} />
  );
}
