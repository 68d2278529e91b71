import path from 'node:path';

/** A photo for whatever asks for one. */
export const PICTURE = path.join(__dirname, '../assets/icon.png');
