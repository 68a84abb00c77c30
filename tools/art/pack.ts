/** Lays pictures onto one sheet. */
export interface Box {
  name: string;
  width: number;
  height: number;
  x: number;
  y: number;
}

/**
 * Places the boxes on the lowest free spot, highest box first, inside `limit` × `limit` pixels, and tells the size
 * of the sheet. The boxes get their place.
 */
export function pack(boxes: Box[], limit: number): { width: number; height: number } {
  const area = boxes.reduce((sum, box) => sum + box.width * box.height, 0);
  const widest = Math.max(...boxes.map((box) => box.width));
  // A picture alone on its sheet fills it: the textures of models count on that.
  const width =
    boxes.length === 1 ? widest : Math.min(limit, Math.max(widest, Math.ceil(Math.sqrt(area) * 1.08)));
  // The skyline: pieces of the upper edge of what is placed, from left to right.
  let skyline = [{ x: 0, y: 0, width }];
  for (const box of [...boxes].sort((a, b) => b.height - a.height || b.width - a.width)) {
    let best: { x: number; y: number } | undefined;
    for (const start of skyline) {
      if (start.x + box.width > width) continue;
      let y = 0;
      for (const piece of skyline) {
        if (piece.x < start.x + box.width && piece.x + piece.width > start.x) y = Math.max(y, piece.y);
      }
      if (!best || y < best.y) best = { x: start.x, y };
    }
    if (!best) throw new Error(`"${box.name}" is wider than a sheet`);
    box.x = best.x;
    box.y = best.y;
    const end = best.x + box.width;
    skyline = skyline
      .flatMap((piece) => {
        const left = { ...piece, width: Math.min(piece.width, box.x - piece.x) };
        const right = { ...piece, x: Math.max(piece.x, end), width: 0 };
        right.width = piece.x + piece.width - right.x;
        return [left, right].filter((part) => part.width > 0);
      })
      .concat({ x: box.x, y: box.y + box.height, width: box.width })
      .sort((a, b) => a.x - b.x);
  }
  const height = Math.max(...boxes.map((box) => box.y + box.height));
  if (height > limit)
    throw new Error(`The drawings need a sheet ${height} pixels high; ${limit} is the limit`);
  return { width, height };
}
