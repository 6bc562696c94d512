import { uploadBody } from './uploadBody.web';
import type { UploadFile } from './UploadFile';
import { orWindowsText } from './windowsText';

export const readTextFile = async (file: UploadFile): Promise<string> =>
  orWindowsText(await (await uploadBody(file)).text(), () => readBytes(file));

export const readBytes = async (file: UploadFile): Promise<Uint8Array> =>
  new Uint8Array(await (await uploadBody(file)).arrayBuffer());

export async function readBase64(file: UploadFile): Promise<string> {
  const body = await uploadBody(file);
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.addEventListener('load', () => resolve(String(reader.result).split(',')[1] ?? ''));
    reader.addEventListener('error', () => reject(reader.error));
    reader.readAsDataURL(body);
  });
}

export async function firstBytes(file: UploadFile, count: number): Promise<Uint8Array> {
  const start = (await uploadBody(file)).slice(0, count);
  return new Uint8Array(await start.arrayBuffer());
}
