/*
 * Takes in uploads and hands them out again. An upload passes the sign-in check, then
 * `readUploadForm`, then `storeFile`, which puts it in `state.files` under the path where it will
 * be requested. Reading and deleting therefore look a file up by the request's own path. Details
 * of asset documents are in a second map, `documents`, under the same paths, and both maps must
 * stay in step.
 */
import { Hono } from 'hono';

import type { AssetDocument } from '@/core/wire/privateFiles';
import { MAX_BYTES, megabytes } from '@/lib/fileSizes';
import { documentMetadata } from '@/support/aftercare/metadata';

import { member, orRefuse, refuse, type Call, type HonoEnv } from './http';
import { vaultPapers } from './seed/vault';
import { mayOpenCvFile } from './specialists/reviewers';
import type { State } from './state';

/**
 * Without `mayRead`, only the owner may read the file, apart from the separate rule for CVs in
 * `read`. Pictures under `/media/` are served without either check.
 */
export interface StoredFile {
  owner: number;
  name: string;
  type: string;
  bytes: ArrayBuffer;
  /** Whether an account other than the owner may read the file. Called at each request. */
  mayRead?(account: number): boolean;
}

/** Returns the file with headers that keep scripts in it from running, such as those in an SVG. */
export const fileResponse = ({ bytes, type }: StoredFile) =>
  new Response(bytes, {
    headers: {
      'content-type': type,
      'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
      'x-content-type-options': 'nosniff',
    },
  });

/** Checks the file's first bytes, since its name and type may be wrong. */
export const isPdf = async (file: Blob) => (await file.slice(0, 4).text()) === '%PDF';

/** Reads an upload's form and its file, and refuses a wrong type or size. */
export async function readUploadForm(call: Call, maxBytes: number, types: RegExp) {
  // A body that is not a form makes `formData` throw; it then gets the same refusal as a form
  // without a file.
  const form = await call.req.formData().catch(() => null);
  const file = form?.get('file');
  if (!form || !(file instanceof Blob)) return refuse(400, 'أرفق ملفًا.');
  // The content is read only if the type claims to be PDF. The type is checked before the size, so
  // a large file of a wrong type gets 400 and not 413.
  const isFakePdf = file.type === 'application/pdf' && !(await isPdf(file));
  if (isFakePdf || !types.test(file.type)) refuse(400, 'نوع الملف غير مقبول.');
  if (file.size > maxBytes) refuse(413, `الملف أكبر من ${megabytes(maxBytes)} ميجا.`);
  return { form, file };
}

export async function storeFile(
  state: State,
  folder: string,
  file: Blob,
  access: Pick<StoredFile, 'owner' | 'mayRead'>,
) {
  const id = state.nextId();
  // Anyone who knows a public picture's address can open it, so the address must be impossible to guess.
  const uri = folder === '/media/' ? `/media/${crypto.randomUUID()}.jpg` : `${folder}${id}`;
  // A plain Blob has no name; only a File does.
  const name = 'name' in file ? String(file.name) : 'file';
  state.files.set(uri, { ...access, name, type: file.type, bytes: await file.arrayBuffer() });
  return { id, uri, name };
}

/** Routes for members' private files, such as CVs, and for the public pictures that they upload. */
export function files(state: State): Hono<HonoEnv> {
  const storedFiles = state.files;
  const documents = new Map<string, AssetDocument>();
  // The papers that exist from the start get an id and a path like uploads, so the routes below
  // treat them alike.
  for (const { document, file } of vaultPapers(state.now())) {
    const id = state.nextId();
    const uri = `/api/m/asset-documents/${id}`;
    storedFiles.set(uri, file);
    documents.set(uri, { ...document, id, uri });
  }

  async function save(call: Call, folder: string, maxBytes: number, types: RegExp) {
    // Comes first, so guests are refused before their upload is read.
    const owner = member(call).id;
    const { form, file } = await readUploadForm(call, maxBytes, types);
    return { form, ...(await storeFile(state, folder, file, { owner })) };
  }

  function read(call: Call): Response {
    const { id } = member(call);
    const file = storedFiles.get(call.req.path);
    // A missing file has no owner and no `mayRead`, but the CV rule looks only at the path and may
    // still say yes. That is why the return also tests `file`.
    const mayOpen =
      file?.owner === id || file?.mayRead?.(id) || mayOpenCvFile(state, id, call.req.path);
    return file && mayOpen ? fileResponse(file) : refuse(404, 'الملف لم يعد متاحًا لهذا الحساب.');
  }

  function remove(call: Call): Response {
    const { id } = member(call);
    // Being allowed to read is not enough to delete. A missing file and another member's file get
    // the same reply, so it does not reveal which paths exist.
    if (storedFiles.get(call.req.path)?.owner !== id) refuse(404, 'الملف غير موجود.');
    storedFiles.delete(call.req.path);
    documents.delete(call.req.path);
    return call.json({});
  }

  // `documents` holds the papers of all members, so the owner is looked up in `storedFiles` for
  // each one.
  const documentsOf = (call: Call) => {
    const { id } = member(call);
    return {
      items: [...documents]
        .filter(([uri]) => storedFiles.get(uri)?.owner === id)
        .map(([, doc]) => doc),
    };
  };

  return new Hono<HonoEnv>()
    .post('/api/m/cv-files', async (call) => {
      const { id, name, uri } = await save(call, '/api/m/cv-files/', MAX_BYTES.document, /pdf/);
      return call.json({ id, name, uri });
    })
    .get('/api/m/cv-files/:id', read)
    .delete('/api/m/cv-files/:id', remove)

    .get('/api/m/private-files/:id', read)

    .get('/api/m/asset-documents', (call) => call.json(documentsOf(call)))
    .post('/api/m/asset-documents', async (call) => {
      const { id, name, uri, form } = await save(
        call,
        '/api/m/asset-documents/',
        MAX_BYTES.document,
        /pdf/,
      );
      const metadata = orRefuse(() =>
        documentMetadata({
          asset: form.get('asset'),
          kind: form.get('kind'),
          expires: form.get('expires'),
        }),
      );
      documents.set(uri, { ...metadata, id, name, uri });
      return call.json(documentsOf(call));
    })
    .get('/api/m/asset-documents/:id', read)
    .delete('/api/m/asset-documents/:id', remove)

    .post('/api/m/catalog-media', async (call) => {
      const { uri } = await save(call, '/media/', MAX_BYTES.photo, /^image\//);
      return call.json({ uri });
    })
    .get('/media/:name', async (call, next) => {
      // If nobody uploaded this picture, `next` passes the request on to a later route with the
      // same path, such as the one that draws pictures. These routes must be registered before
      // that one, or uploads would never be found.
      const picture = storedFiles.get(call.req.path);
      return picture ? fileResponse(picture) : next();
    });
}
