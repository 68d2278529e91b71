export function drawTile(z: number, x: number, y: number): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256"><title>${z}/${x}/${y}</title><rect width="256" height="256" fill="#F2EFE9"/></svg>`;
}
