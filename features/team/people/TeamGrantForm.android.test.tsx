/*
 * Drives the form through its visible labels, from one role to another and back, then ticks a
 * right, saves and compares what onSave receives.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import type { TeamGrant } from '@/contract/team';

import { TeamGrantForm } from './TeamGrantForm';

// The leave guard is replaced by an empty function, so the form renders without a navigator around
// it.
jest.mock('@/kit/layout/useLeaveGuard', () => ({ useLeaveGuard: jest.fn() }));

test('a look at another role takes no right away, and saving it says which ones can’t be given back', async () => {
  // The last permission has no chip in STAFF_PERMISSIONS, so no press in the form could tick it
  // again.
  const member: TeamGrant = {
    grantId: 'farhan',
    accountId: 'farhan',
    phone: '+919810000004',
    displayName: 'Farhan',
    avatarKey: null,
    role: 'content_manager',
    permissions: ['posts.manage', 'products.manage', 'programs.manage'],
    groupIds: [],
    createdAt: '2026-01-01T00:00:00.000Z',
    posts: 0,
  };
  const onSave = jest.fn();
  await render(
    <TeamGrantForm
      member={member}
      groups={[]}
      saved={false}
      error={null}
      onSave={onSave}
      onRemove={jest.fn()}
    />,
  );
  // getByText throws unless exactly one element matches, so each pick also proves that its label
  // is there once.
  const pick = (name: string) => fireEvent.press(screen.getByText(name));
  await pick('Moderator');
  screen.getByText('Saving also takes away: Programs. You can’t give them back here.');
  await pick('Content manager');
  expect(screen.queryByText(/^Saving also takes away/)).toBeNull();
  await pick('Members');
  await pick('Save changes');
  // Arrays are compared in order: the saved rights come first and the newly ticked one last.
  expect(onSave).toHaveBeenCalledWith({
    role: 'content_manager',
    permissions: [...member.permissions, 'members.manage'],
    groupIds: [],
  });
});
