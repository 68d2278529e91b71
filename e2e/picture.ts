/*
 * Locates the app's icon relative to this folder, whatever the working directory.
 */
import path from 'node:path';

export const PICTURE = path.join(__dirname, '../assets/icon.png');
