import { create } from 'zustand';

/** True from the moment a session is there until its first page is chosen: no other page may open in between. */
export const useLanding = create<{ landing: boolean }>(() => ({ landing: false }));
