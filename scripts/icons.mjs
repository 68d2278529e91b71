// Draws the app's icons from the brand's shapes: npx tsx scripts/icons.mjs
import { chromium } from '@playwright/test';

import {
  BACK_SHAPE,
  BRAND_NAVY,
  GAP_WIDTH,
  FRONT_SHAPE,
  VIEW_SIZE,
} from '../src/kit/look/brandShapes';
import { ensureBrowser } from './shared/browser.mjs';

/** An SVG with the white logo in the middle. The logo takes up `share` of the width. */
function icon(size, share, background) {
  const scale = (size * share) / VIEW_SIZE;
  const start = (size - VIEW_SIZE * scale) / 2;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}">
    <mask id="gap" maskUnits="userSpaceOnUse" x="0" y="0" width="${VIEW_SIZE}" height="${VIEW_SIZE}">
      <rect width="${VIEW_SIZE}" height="${VIEW_SIZE}" fill="white"/>
      <path d="${FRONT_SHAPE}" stroke="black" stroke-width="${GAP_WIDTH * 2}" stroke-linejoin="round"/>
    </mask>
    <rect width="100%" height="100%" fill="${background}"/>
    <g transform="translate(${start} ${start}) scale(${scale})" fill="white">
      <path d="${BACK_SHAPE}" mask="url(#gap)"/>
      <path d="${FRONT_SHAPE}"/>
    </g>
  </svg>`;
}

const browser = await chromium.launch({ executablePath: await ensureBrowser() });
const page = await browser.newPage();
for (const [file, size, share, background] of [
  ['assets/icon.png', 1024, 0.62, BRAND_NAVY],
  // Launchers cut this icon to their own shape, so the logo stays in its inner 60 %.
  ['assets/icon-front.png', 1024, 0.5, 'none'],
  // Android's status bar draws only the icon's shape, in one colour.
  ['assets/icon-notice.png', 96, 0.86, 'none'],
  // Browser tabs show it at a quarter of this size.
  ['public/icon.png', 64, 0.76, BRAND_NAVY],
]) {
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(
    `<body style="margin:0;background:transparent">${icon(size, share, background)}</body>`,
  );
  await page.screenshot({ path: file, omitBackground: true });
}
await browser.close();
