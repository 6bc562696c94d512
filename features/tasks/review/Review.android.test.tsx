/*
 * Plays a recording by hand against the review page and checks which moment its note button names.
 * The stub for the player draws nothing and keeps the callbacks that the page hands it, so calling
 * them stands for winding and listening.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { ReactNode } from 'react';

import type { Submission } from '@/contract/tasks';

import { Review } from './Review';

jest.mock('expo-router', () => ({
  useRouter: () => ({}),
  useNavigation: () => ({ isFocused: () => true }),
  usePreventRemove: () => () => undefined,
}));
jest.mock('@/shell/usePaneBack', () => ({ usePaneBack: () => () => undefined }));
// What stands around the field is not tried here, and the recording is played by hand.
jest.mock('@/shell/ProgramActionScreen', () => ({
  ProgramActionScreen: ({ children }: { children: ReactNode }) => children,
}));
jest.mock('./feedback/pieces', () => ({ Asked: () => null, NoteRows: () => null, VoiceNotes: () => null }));
jest.mock('./ReviewExtras', () => ({ ReviewExtras: () => null }));
/**
 * The name has to begin with "mock": jest lifts the mock calls to the top of the module and
 * refuses their factories other outer variables of this kind.
 */
let mockPlayer: { onTime: (ms: number) => void; onPick: (ms: number) => void };
jest.mock('./Work', () => ({
  Work(player: typeof mockPlayer) {
    mockPlayer = player;
    return null;
  },
}));

const take = {
  id: 'take',
  taskId: 'task',
  taskTitle: 'Teentaal',
  status: 'submitted',
  attempt: 1,
  createdAt: '2027-01-02T10:00:00.000Z',
  memberName: 'Riya',
  medium: 'audio',
  rubric: [],
  maxScore: null,
  notes: [],
} as unknown as Submission;

test('a note speaks of the moment at which it was begun, wherever the recording has been wound to before', async () => {
  await render(
    <QueryClientProvider client={new QueryClient()}>
      <Review communityId="c" d={take} top={null} />
    </QueryClientProvider>,
  );
  const write = (words: string) => fireEvent.changeText(screen.getByLabelText('Add a note'), words);
  const playTo = (ms: number) => act(async () => mockPlayer.onTime(ms));
  await act(async () => mockPlayer.onPick(20_000));
  // 200 ms past the pick is within the 1000 ms that the page allows, so the button stays at 0:20.
  await playTo(20_200);
  expect(screen.getByText('Add a note at 0:20')).toBeOnTheScreen();
  await playTo(70_000);
  // The first words fix 70,000 ms, which reads 1:10. Playing on to 85,000 and typing more must not
  // move it.
  await write('Slower');
  await playTo(85_000);
  await write('Slower here');
  expect(screen.getByText('Add a note at 1:10')).toBeOnTheScreen();
});
