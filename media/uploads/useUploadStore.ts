import { create } from 'zustand';

/** An upload on its way. */
export interface RunningUpload {
  id: string;
  /** By this device's clock. */
  startedAt: number;
  /** In bytes. */
  sent: number;
  total: number;
}

interface UploadStore {
  running: RunningUpload[];
  add: (upload: RunningUpload) => void;
  patch: (id: string, fields: Partial<Omit<RunningUpload, 'id'>>) => void;
  remove: (id: string) => void;
}

/** The uploads that run now, the newest last. */
export const useUploadStore = create<UploadStore>((set) => ({
  running: [],
  add: (upload) => set(({ running }) => ({ running: [...running.filter(isNot(upload.id)), upload] })),
  patch: (id, fields) =>
    set(({ running }) => ({
      running: running.map((each) => (each.id === id ? { ...each, ...fields } : each)),
    })),
  remove: (id) => set(({ running }) => ({ running: running.filter(isNot(id)) })),
}));

const isNot = (id: string) => (upload: RunningUpload) => upload.id !== id;
