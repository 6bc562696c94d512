import * as DocumentPicker from 'expo-document-picker';

import { notePickFailure } from './pickFailure';
import type { UploadFile } from './UploadFile';

export interface DocumentRequest {
  /** MIME types; any file when left out. */
  types?: string[];
  many?: boolean;
}

/** Nothing when the person turns away or the phone fails, which is told. */
export async function pickDocuments({ types, many = false }: DocumentRequest): Promise<UploadFile[]> {
  try {
    const { assets } = await DocumentPicker.getDocumentAsync({ type: types ?? '*/*', multiple: many });
    return (assets ?? []).map(({ uri, name, mimeType, size }) => ({
      uri,
      name,
      mimeType: mimeType || 'application/octet-stream',
      size: size ?? null,
    }));
  } catch (failure) {
    notePickFailure(failure);
    return [];
  }
}
