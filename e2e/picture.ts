import path from 'node:path';

/** An image for tests that upload one. */
export const PICTURE = path.join(__dirname, '../assets/icon.png');
