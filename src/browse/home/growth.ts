export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The first and last position of the growing search field, measured from the header's start edge. */
export interface Growth {
  top: number;
  height: number;
  from: { start: number; width: number };
  to: { start: number; width: number };
}

const GAP = 6;

/** How the search field grows; null if the button or the brand mark isn't on screen. */
export function growthOf(header: Area, mark: Area, button: Area): Growth | null {
  if (!header.width || !mark.width || !button.width) return null;
  const rightToLeft = mark.x > button.x;
  const left = rightToLeft ? button.x : mark.x + mark.width + GAP;
  const right = rightToLeft ? mark.x - GAP : button.x + button.width;
  const positionOf = (x: number, width: number) => ({
    start: rightToLeft ? header.x + header.width - x - width : x - header.x,
    width,
  });
  return {
    top: button.y - header.y,
    height: button.height,
    from: positionOf(button.x, button.width),
    to: positionOf(left, right - left),
  };
}
