interface FileInfo {
  exists: boolean;
  size: number;
  /** Milliseconds since the epoch; 0 when unknown. */
  modified: number;
}

/** Addresses are "file://" texts; folder addresses end with "/". */
export interface Files {
  /** Kept until the app is removed. */
  readonly documents: string;
  /** May be emptied by the system at any time. */
  readonly cache: string;
  readText(uri: string): Promise<string>;
  /** Replaces what was there and makes missing folders. */
  writeText(uri: string, text: string): Promise<void>;
  /** Replaces the target. */
  move(from: string, to: string): Promise<void>;
  copy(from: string, to: string): Promise<void>;
  /** A file or a whole folder; missing is fine. */
  remove(uri: string): Promise<void>;
  /** Names in a folder; a missing folder is empty. */
  list(folder: string): Promise<string[]>;
  info(uri: string): Promise<FileInfo>;
  md5(uri: string): Promise<string>;
  /** `length` bytes from `offset`, as base64. */
  readBytes(uri: string, offset: number, length: number): Promise<string>;
  /** Saves the reply's body to `to` whatever its status, and tells the status. */
  download(from: string, to: string, headers?: Record<string, string>): Promise<{ status: number }>;
  /** A local file as a part of a multipart form. */
  formPart(uri: string, name: string, type: string): Promise<Blob>;
  /** The form as `fetch` has to get it. */
  formBody(form: FormData): FormData | Blob;
}
