interface FileInfo {
  exists: boolean;
  size: number;
  /** Milliseconds since the epoch; 0 when unknown. */
  modified: number;
}

/** Addresses are "file://" texts; folder addresses end with "/". */
export interface Files {
  /** The folder for files that stay until the app is removed. */
  readonly documents: string;
  /** The folder for files that the system may delete at any time. */
  readonly cache: string;
  readText(uri: string): Promise<string>;
  /** Replaces an existing file and creates missing folders. */
  writeText(uri: string, text: string): Promise<void>;
  /** Replaces an existing file at `to`. */
  move(from: string, to: string): Promise<void>;
  copy(from: string, to: string): Promise<void>;
  /** Deletes a file or a folder with its files, if it exists. */
  remove(uri: string): Promise<void>;
  /** Returns the names in a folder; none if it doesn't exist. */
  list(folder: string): Promise<string[]>;
  info(uri: string): Promise<FileInfo>;
  md5(uri: string): Promise<string>;
  /** Returns `length` bytes from `offset`, as base64. */
  readBase64(uri: string, offset: number, length: number): Promise<string>;
  /** Saves the reply's body to `to`, whatever its status. */
  download(from: string, to: string, headers?: Record<string, string>): Promise<{ status: number }>;
  /** Returns a local file as a part of a multipart form. */
  formPart(uri: string, name: string, type: string): Promise<Blob>;
  /** Returns the form as a body for `fetch`. */
  formBody(form: FormData): FormData | Blob;
}
