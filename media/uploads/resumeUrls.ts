/*
 * Keeps the upload client's entries for unfinished uploads in secure storage, as one JSON object
 * of lists keyed by fingerprint. The first call reads and prunes that object; later calls share
 * the copy in memory, and each addition or removal writes it back whole. A failed read counts as
 * empty and a failed write is swallowed, so a storage failure costs the resuming, not the upload.
 */
import type { PreviousUpload, UrlStorage } from 'tus-js-client';

import { pruneResumeUrls } from '@/core/budgets/pruneResumeUrls';
import { secureStorage } from '@/device/storage/secureStorage';

const KEY = 'zelmora.tus.urls';

type SavedUploads = Record<string, PreviousUpload[]>;

const count = (saved: SavedUploads) => Object.values(saved).flat().length;

/** Where unfinished uploads go on, kept over restarts: the addresses are secrets of the account. */
export class SecureUrlStorage implements UrlStorage {
  private loading: Promise<SavedUploads> | undefined;

  /** Uploads that start together share one reading, so that none overwrites the other's entry. */
  private readonly load = () => (this.loading ??= this.read());

  private async read(): Promise<SavedUploads> {
    try {
      const saved = JSON.parse((await secureStorage.get(KEY)) ?? '{}') as SavedUploads;
      const kept = pruneResumeUrls(saved, Date.now());
      if (count(kept) < count(saved)) await this.write(kept);
      return kept;
    } catch {
      return {};
    }
  }

  private readonly write = (saved: SavedUploads) =>
    secureStorage.set(KEY, JSON.stringify(saved)).catch(() => undefined);

  async findAllUploads() {
    return Object.values(await this.load()).flat();
  }

  async findUploadsByFingerprint(fingerprint: string) {
    return (await this.load())[fingerprint] ?? [];
  }

  async addUpload(fingerprint: string, upload: PreviousUpload) {
    const saved = await this.load();
    const uploads = (saved[fingerprint] ??= []);
    let time = Date.now();
    const keyAt = () => `${fingerprint}::${time}`;
    // Two entries added under one fingerprint in the same millisecond would share a key, and
    // removeUpload would drop both; the second takes the next free millisecond, such as 1001 after
    // 1000.
    while (uploads.some(({ urlStorageKey }) => urlStorageKey === keyAt())) time += 1;
    uploads.push({ ...upload, urlStorageKey: keyAt() });
    await this.write(saved);
    return keyAt();
  }

  async removeUpload(key: string) {
    const saved = await this.load();
    for (const [fingerprint, uploads] of Object.entries(saved)) {
      // The key alone is given here, so every list is filtered; an emptied list stays as [].
      saved[fingerprint] = uploads.filter(({ urlStorageKey }) => urlStorageKey !== key);
    }
    await this.write(saved);
  }
}

export const resumeUrls = new SecureUrlStorage();
