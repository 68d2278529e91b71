export function drawPicture(name: string, width: number): string {
  const hue = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 360, 7);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${width * 0.75}" viewBox="0 0 400 300"><rect width="400" height="300" fill="hsl(${hue} 30% 82%)"/></svg>`;
}
