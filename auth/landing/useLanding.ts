import { create } from 'zustand';

/** True from the moment a session is there until its first page is chosen: no other page may open in between. */
export const useLanding = create<{ landing: boolean }>(() => ({ landing: false }));

/** Keeps a session and chooses its first page. */
export async function landWith<Result>(steps: () => Promise<Result>) {
  useLanding.setState({ landing: true });
  try {
    return await steps();
  } finally {
    // The router takes its next step only after this one.
    setTimeout(() => useLanding.setState({ landing: false }), 0);
  }
}
