import { create } from 'zustand';

/** True from the moment a session is there until its first page is chosen: no other page may open in between. */
export const useLanding = create<{ landing: boolean }>(() => ({ landing: false }));

/** Keeps a session and chooses its first page. */
export async function landWith(steps: () => Promise<void>) {
  useLanding.setState({ landing: true });
  try {
    await steps();
  } finally {
    // The router takes its next step only after this one.
    setTimeout(() => useLanding.setState({ landing: false }), 0);
  }
}
