import { maybe, number, record, text, type Read } from '@/lib/read';

/** The state of a file that is uploaded in pieces. */
export type FileUpload = Read<typeof readUpload>;
export const readUpload = record({
  id: number,
  /** The number of bytes that the server has received. */
  offset: number,
  /** The size of the whole file in bytes. */
  size: number,
  /** The path of the stored file, once the upload is complete. */
  uri: maybe(text),
});
