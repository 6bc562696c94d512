import * as ImagePicker from 'expo-image-picker';

import { notePickFailure } from '../files/pickFailure';
import type { UploadFile } from '../files/UploadFile';
import { storage } from '../storage/storage';
import { SHOT_FOR } from './shotFor';

export type MediaKind = 'photo' | 'video';

export interface ShotWish {
  /** Has the person cut a photo to this width and height. A browser gives it whole: frames do the cropping there. */
  aspect?: [number, number];
  /** From 0 to 1. A browser gives the file as it is. */
  quality?: number;
  /** The camera that opens first. */
  lens?: 'front' | 'back';
  /** The longest film. */
  maxSeconds?: number;
}

export interface LibraryRequest extends Omit<ShotWish, 'lens'> {
  kinds: readonly MediaKind[];
  most: number;
  /** Lets the person cut the one thing they pick. */
  edit?: boolean;
  /** Begins the name of a file that has none; with an ending it is the whole name. */
  namedAfter: string;
}

const TYPES = { photo: 'images', video: 'videos' } as const;

function fileOf(picked: ImagePicker.ImagePickerAsset, namedAfter: string): UploadFile {
  const isVideo = picked.type === 'video';
  const rest = namedAfter.includes('.') ? '' : `-${Date.now()}${isVideo ? '.mp4' : '.jpg'}`;
  return {
    uri: picked.uri,
    name: picked.fileName || namedAfter + rest,
    mimeType: picked.mimeType || (isVideo ? 'video/mp4' : 'image/jpeg'),
    size: picked.fileSize ?? null,
    width: picked.width,
    height: picked.height,
    ...(picked.duration && { durationSeconds: Math.round(picked.duration / 1000) }),
  };
}

const filesOf = ({ assets }: ImagePicker.ImagePickerResult, namedAfter: string) =>
  (assets ?? []).map((picked) => fileOf(picked, namedAfter));

/** Nothing when the person turns away or the phone fails, which is told. */
export async function pickFromLibrary({
  kinds,
  most,
  aspect,
  edit = Boolean(aspect),
  quality = 0.9,
  namedAfter,
  maxSeconds,
}: LibraryRequest) {
  // Should the app end now, what is picked must not go to whoever had the camera open last.
  void storage.remove(SHOT_FOR).catch(() => undefined);
  try {
    const result = await ImagePicker.launchImageLibraryAsync({
      mediaTypes: kinds.map((kind) => TYPES[kind]),
      quality,
      allowsEditing: edit,
      aspect,
      allowsMultipleSelection: !edit && most > 1,
      selectionLimit: edit ? 1 : most,
      videoMaxDuration: maxSeconds,
    });
    return filesOf(result, namedAfter);
  } catch (failure) {
    notePickFailure(failure);
    return [];
  }
}

/** One photo, or a video: of a minute, unless its caller has room for more. */
export async function openCamera(
  kind: MediaKind,
  { aspect, quality, lens = 'back', maxSeconds = 60 }: ShotWish = {},
): Promise<UploadFile | null> {
  try {
    const result = await ImagePicker.launchCameraAsync({
      mediaTypes: [TYPES[kind]],
      quality: quality ?? (kind === 'photo' ? 0.9 : 1),
      allowsEditing: Boolean(aspect),
      aspect,
      cameraType: ImagePicker.CameraType[lens],
      videoMaxDuration: maxSeconds,
    });
    return filesOf(result, kind)[0] ?? null;
  } catch (failure) {
    notePickFailure(failure);
    return null;
  }
}

/** What the camera took while Android had ended the app behind it. It is handed over once. */
export async function lostShot(): Promise<UploadFile | null> {
  const lost = await ImagePicker.getPendingResultAsync().catch(() => null);
  return lost && 'assets' in lost ? (filesOf(lost, 'photo')[0] ?? null) : null;
}
