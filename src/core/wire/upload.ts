import { maybe, number, record, text, type Read } from '@/lib/read';

/** A file on its way to the server, piece by piece. */
export type FileUpload = Read<typeof readUpload>;
export const readUpload = record({
  id: number,
  /** Bytes the server has. */
  offset: number,
  /** Bytes it expects. */
  size: number,
  /** The stored file's path, once it is whole. */
  uri: maybe(text),
});
