import { randomPart } from '@/lib/randomPart';

interface FilePart {
  name: string;
  type: string;
  bytes(): Promise<Uint8Array>;
}

/**
 * Encodes a form as a browser would. React Native's own encoding sends a file named "سيارة.jpg" as
 * "%D8%B3%D9%8A…", and servers keep that name.
 */
export function formBody(form: FormData): Blob {
  const boundary = `----${randomPart()}${randomPart()}`;
  const type = `multipart/form-data; boundary=${boundary}`;
  // `fetch` uses only these two properties of a body.
  return { type, arrayBuffer: async () => (await bytesOf(form, boundary)).buffer } as Blob;
}

async function bytesOf(form: FormData, boundary: string): Promise<Uint8Array<ArrayBuffer>> {
  const pieces: Uint8Array[] = [];
  const write = (text: string) => pieces.push(new TextEncoder().encode(text));
  for (const [key, part] of form as unknown as Iterable<[string, string | FilePart]>) {
    write(`--${boundary}\r\nContent-Disposition: form-data; name="${escaped(key)}"`);
    if (typeof part === 'string') write(`\r\n\r\n${part}`);
    else {
      write(`; filename="${escaped(part.name)}"\r\nContent-Type: ${part.type}\r\n\r\n`);
      pieces.push(await part.bytes());
    }
    write('\r\n');
  }
  write(`--${boundary}--\r\n`);

  const body = new Uint8Array(pieces.reduce((length, piece) => length + piece.length, 0));
  let offset = 0;
  for (const piece of pieces) {
    body.set(piece, offset);
    offset += piece.length;
  }
  return body;
}

const escaped = (name: string) => name.replace(/["\r\n]/g, (sign) => encodeURIComponent(sign));
