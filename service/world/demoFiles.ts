/*
 * Makes the attachments of demo posts and keeps, by asset id, how to produce the bytes of each.
 * Building a message only registers a maker; the bytes come into being when a caller finds the
 * file with `demoFile` and runs `make`. The register belongs to the module, so all worlds in a
 * process share it.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { MessageAttachment } from '@/contract/groupMessage';
import { demoId } from '../frame/ids';
import { pdfPage } from './pdfPage';

const RATE = 8000;

/** A hum that rises and falls like someone telling a story. */
function hum(seconds: number): Buffer {
  const samples = Math.round(seconds * RATE);
  const file = Buffer.alloc(44 + samples * 2);
  file.write('RIFF', 0);
  // RIFF counts what follows its first 8 bytes: the 44 of the header less 8, plus the samples.
  file.writeUInt32LE(36 + samples * 2, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(samples * 2, 40);
  let phase = 0;
  for (let at = 0; at < samples; at += 1) {
    const time = at / RATE;
    // The pitch moves between 135 and 245 Hz, so the phase is summed step by step; computing it
    // from the time alone would make it jump.
    phase += (2 * Math.PI * (190 + 40 * Math.sin(time * 2.1) + 15 * Math.sin(time * 7))) / RATE;
    const loudness = Math.max(0, Math.sin(time * 9)) * (0.6 + 0.4 * Math.sin(time * 1.3));
    // The peak stays below 9000 * 1.3 = 11700, well inside 16 bits.
    file.writeInt16LE(
      Math.round(9000 * loudness * (Math.sin(phase) + 0.3 * Math.sin(phase * 2))),
      44 + at * 2,
    );
  }
  return file;
}

/** A page with one line of text. */
const page = (text: string) => pdfPage([{ text, x: 60, y: 760, size: 18 }]);

interface DemoFile {
  filename: string;
  mimeType: string;
  make: () => Buffer;
}

/** Voice notes, papers and films of the demo world, made or read when someone opens them. */
const files = new Map<string, DemoFile>();

export const demoFile = (id: string) => files.get(id);

export function voiceNote(seconds: number): MessageAttachment {
  const assetId = demoId(`voice ${seconds}`);
  // The length alone is the key: two notes of 20 seconds are one file.
  if (!files.has(assetId))
    files.set(assetId, { filename: 'voice.wav', mimeType: 'audio/wav', make: () => hum(seconds) });
  return { kind: 'audio', assetId, name: 'voice.wav', durationSeconds: seconds };
}

export function paper(filename: string): MessageAttachment {
  const assetId = demoId(`paper ${filename}`);
  files.set(assetId, { filename, mimeType: 'application/pdf', make: () => page(filename) });
  return { kind: 'file', assetId, name: filename };
}

/** A run by the river, drawn like the pictures. */
export function film(name: string, durationSeconds = 8): MessageAttachment {
  const assetId = demoId(`film ${name}`);
  const filename = `${name}.webm`;
  // A missing film fails here, on opening, not when the post is built.
  const make = () => readFileSync(join(__dirname, '../assets/films', filename));
  files.set(assetId, { filename, mimeType: 'video/webm', make });
  return { kind: 'video', assetId, name: filename, width: 640, height: 360, durationSeconds };
}
