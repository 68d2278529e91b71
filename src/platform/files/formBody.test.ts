/*
 * Encodes a form with a text field and a file, then compares the whole UTF-8 text, split at the
 * boundary. The Arabic name must arrive as it is, while its double quotes become %22.
 */
import { formBody } from './formBody';

test('formBody keeps the Arabic name of a file', async () => {
  const bytes = async () => new TextEncoder().encode('...');
  // React Native's `FormData` iterates over its parts like this.
  const form = Object.entries({
    note: 'عقد البيع',
    file: { name: 'سيارة "1".jpg', type: 'image/jpeg', bytes },
  }) as unknown as FormData;

  const body = formBody(form);
  // The boundary is random, so the test reads it from the type.
  const boundary = /^multipart\/form-data; boundary=(.+)$/.exec(body.type)?.[1];
  expect(
    Buffer.from(await body.arrayBuffer())
      .toString()
      .split(`--${boundary}`),
  ).toEqual([
    '',
    '\r\nContent-Disposition: form-data; name="note"\r\n\r\nعقد البيع\r\n',
    '\r\nContent-Disposition: form-data; name="file"; filename="سيارة %221%22.jpg"\r\n' +
      'Content-Type: image/jpeg\r\n\r\n...\r\n',
    '--\r\n',
  ]);
});
