/*
 * Draws an error in red; null or empty text draws nothing.
 */
import { Note } from '@/kit/cards/Note';

export const ErrorNote = ({ text }: { text: string | null }) =>
  text ? <Note tone="red" icon="alert-circle" text={text} /> : null;
