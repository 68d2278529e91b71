// Draws the launcher icon from the brand's shapes: npx tsx scripts/icons.mjs
import { chromium } from '@playwright/test';

import { BACK, BOX, BRAND_NAVY, CLEARANCE, FRONT } from '../src/kit/brandShapes';

const SIZE = 1024;

/** The white mark over `share` of the picture's width, its outline centred. */
function icon(share, ground) {
  const scale = (SIZE * share) / BOX;
  const start = (SIZE - BOX * scale) / 2;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}">
    <mask id="gap" maskUnits="userSpaceOnUse" x="0" y="0" width="${BOX}" height="${BOX}">
      <rect width="${BOX}" height="${BOX}" fill="white"/>
      <path d="${FRONT}" stroke="black" stroke-width="${CLEARANCE * 2}" stroke-linejoin="round"/>
    </mask>
    <rect width="100%" height="100%" fill="${ground}"/>
    <g transform="translate(${start} ${start}) scale(${scale})" fill="white">
      <path d="${BACK}" mask="url(#gap)"/>
      <path d="${FRONT}"/>
    </g>
  </svg>`;
}

const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
});
const page = await browser.newPage({ viewport: { width: SIZE, height: SIZE } });
for (const [file, svg] of [
  ['icon.png', icon(0.62, BRAND_NAVY)],
  // Launchers cut this one to their own shape: the mark stays within its inner 60 %.
  ['icon-front.png', icon(0.5, 'none')],
]) {
  await page.setContent(`<body style="margin:0;background:transparent">${svg}</body>`);
  await page.screenshot({ path: `assets/${file}`, omitBackground: true });
}
await browser.close();
