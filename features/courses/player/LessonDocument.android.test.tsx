import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';

import type { Lesson } from '@/contract/courses';
import { shareFile } from '@/device/files/shareFile';

import { LessonDocument } from './LessonDocument';

jest.mock('@/device/files/shareFile', () => ({ shareFile: jest.fn(async () => 'file:///notes') }));

const PPTX = 'application/vnd.openxmlformats-officedocument.presentationml.presentation';

test.each([
  ['pdf', undefined, 'Week 1.pdf'],
  ['slides', PPTX, 'Week 1.pptx'],
] as const)('a lesson of %s opens in the phone’s reader', async (kind, mimeType, name) => {
  const url = 'https://files.test/lesson?sig=1';
  const client = new QueryClient({ defaultOptions: { mutations: { gcTime: Infinity } } });
  await render(
    <QueryClientProvider client={client}>
      <LessonDocument
        lesson={{ id: 'l', title: 'Week 1', kind } as Lesson}
        file={{ url: 'https://files.test/old', kind, mimeType, expiresAt: null }}
        freshUrl={async () => url}
        maySave={false}
        watermark={null}
      />
    </QueryClientProvider>,
  );
  await fireEvent.press(screen.getByText('Open'));
  expect(shareFile).toHaveBeenLastCalledWith(
    expect.objectContaining({
      name,
      data: new URL(url),
      mimeType: mimeType ?? 'application/pdf',
      opens: true,
    }),
  );
});
