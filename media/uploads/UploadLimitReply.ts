/** How the platform refuses an upload that is over a limit. */
export type UploadLimitReply = DailyLimitReply | StorageFullReply;

/** Numbers may arrive as text. */
export interface DailyLimitReply {
  code: 'uploads.daily_limit';
  limitBytes: number | string;
  leftBytes: number | string;
}

export interface StorageFullReply {
  code: 'chat_media.storage_full';
  /** The storage belongs to whoever uploads. */
  isCreator: boolean;
  creatorName?: string | null;
  limitBytes: number | string;
}
