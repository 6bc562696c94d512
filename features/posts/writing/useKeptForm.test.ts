import { act, renderHook, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { AppWindow } from '@/core/boot/AppWindow';
import { dropAccount } from '@/core/cache/dropAccount';
import { storage } from '@/device/storage/storage';

import { useKeptForm } from './useKeptForm';

const stored = () => storage.get('zelmora.draft.lesson');

const open = () =>
  renderHook(() => {
    const [fields, setFields] = useState({ title: '' });
    useKeptForm('lesson', fields, setFields);
    return { fields, setFields };
  });

test('a form is there again when the phone has ended the app, and is forgotten when its page closes', async () => {
  const { result } = await open();
  expect(await stored()).toBeNull();
  await act(async () => result.current.setFields({ title: 'Breathing' }));
  await waitFor(async () => expect(await stored()).toBe('{"title":"Breathing"}'));

  // The next run knows only what is stored.
  dropAccount();
  const next = await open();
  await waitFor(() => expect(next.result.current.fields.title).toBe('Breathing'));
  await waitFor(async () => expect(await stored()).toBe('{"title":"Breathing"}'));
  await next.unmount();
  await waitFor(async () => expect(await stored()).toBeNull());
});

test('a form is there again when the phone has taken the whole window', async () => {
  const inWindow = () =>
    renderHook(
      () => {
        const [fields, setFields] = useState({ title: '' });
        useKeptForm('lesson', fields, setFields);
        return { fields, setFields };
      },
      { wrapper: AppWindow },
    );
  const { result, unmount } = await inWindow();
  await act(async () => result.current.setFields({ title: 'Breathing' }));
  await unmount();
  const next = await inWindow();
  await waitFor(() => expect(next.result.current.fields.title).toBe('Breathing'));
  await waitFor(async () => expect(await stored()).toBe('{"title":"Breathing"}'));
  await storage.remove('zelmora.draft.lesson');
});

test('what an earlier version of the app has kept of a form comes back beside the fields that are new', async () => {
  await storage.set('zelmora.draft.lesson', '{"title":"Breathing"}');
  const { result } = await renderHook(() => {
    const [fields, setFields] = useState({ title: '', goals: ['Calm'] });
    useKeptForm('lesson', fields, setFields);
    return fields;
  });
  await waitFor(() => expect(result.current).toEqual({ title: 'Breathing', goals: ['Calm'] }));
});
