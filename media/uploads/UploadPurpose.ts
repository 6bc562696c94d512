/** What a file is for. The platform's rules for it depend on this. */
export type UploadPurpose =
  | 'message'
  | 'dm'
  | 'work_delivery'
  | 'private_photo'
  | 'private_progress_photos'
  | 'program'
  | 'lesson'
  | 'class_file'
  | 'cover'
  | 'product_photo'
  | 'product_file'
  | 'community'
  | 'avatar'
  | 'credential'
  | 'reel'
  | 'submission'
  | 'task_demo';
