/**
 * A small vocabulary for drawings. A drawing is a string of SVG elements; `picture` makes a whole SVG of it.
 *
 * Gradients, filters and clips are written where they are used: `fill="${linear('#fff', '#ccc')}"`. Each call
 * returns `url(#…)` and remembers the definition; `picture` adds those that the drawing refers to.
 */
const definitions = new Map<string, string>();

function define(element: (id: string) => string): string {
  const text = element('');
  let hash = 5381;
  for (let i = 0; i < text.length; i++) hash = (Math.imul(hash, 33) ^ text.charCodeAt(i)) >>> 0;
  const id = `d${hash.toString(36)}${text.length}`;
  definitions.set(id, element(id));
  return `url(#${id})`;
}

/** A whole SVG document of a drawing, `width` × `height` design units. */
export function picture(width: number, height: number, drawing: string): string {
  const used = new Set<string>();
  const collect = (text: string) => {
    for (const [, id] of text.matchAll(/url\(#(\w+)\)/g)) {
      const definition = definitions.get(id);
      if (!definition || used.has(id)) continue;
      used.add(id);
      collect(definition);
    }
  };
  collect(drawing);
  const defs = [...used].map((id) => definitions.get(id)).join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${defs}</defs>${drawing}</svg>`;
}

/** A colour, a colour with its place from 0 to 1, or both with an opacity. */
export type Stop = string | [colour: string, offset: number, opacity?: number];

function stops(list: Stop[]): string {
  return list
    .map((stop, i) => {
      const [colour, offset, opacity = 1] =
        typeof stop === 'string' ? [stop, i / Math.max(1, list.length - 1)] : stop;
      return `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`;
    })
    .join('');
}

/** A gradient from top to bottom. */
export function linear(...list: Stop[]): string {
  return define(
    (id) => `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops(list)}</linearGradient>`,
  );
}

/** A gradient along a line of the shape's box, corner to corner being `[0, 0, 1, 1]`. */
export function linearAlong([x1, y1, x2, y2]: number[], ...list: Stop[]): string {
  return define(
    (id) =>
      `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${stops(list)}</linearGradient>`,
  );
}

/** A gradient outwards from a point of the shape's box. */
export function radial([cx, cy, r]: number[], ...list: Stop[]): string {
  return define(
    (id) => `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="${r}">${stops(list)}</radialGradient>`,
  );
}

export function blur(radius: number): string {
  return define(
    (id) =>
      `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${radius}"/></filter>`,
  );
}

/** A soft shadow below the shape; the light of every drawing comes from above. */
export function shadow(y: number, radius: number, colour = '#000', opacity = 0.4): string {
  return define(
    (id) =>
      `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feDropShadow dx="0" dy="${y}" stdDeviation="${radius}" flood-color="${colour}" flood-opacity="${opacity}"/></filter>`,
  );
}

export function clip(shape: string): string {
  return define((id) => `<clipPath id="${id}">${shape}</clipPath>`);
}

/** White parts of the drawing show, black ones hide. */
export function mask(drawing: string): string {
  return define((id) => `<mask id="${id}">${drawing}</mask>`);
}

export type Attributes = Record<string, string | number | undefined>;

/** Attributes in camelCase or as SVG writes them: `{ strokeWidth: 2 }`. */
export function attributes(list: Attributes): string {
  let text = '';
  for (const [name, value] of Object.entries(list)) {
    if (value === undefined) continue;
    text += ` ${name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)}="${value}"`;
  }
  return text;
}

export function rect(
  x: number,
  y: number,
  width: number,
  height: number,
  r: number,
  list: Attributes,
): string {
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}"${attributes(list)}/>`;
}

export function circle(cx: number, cy: number, r: number, list: Attributes): string {
  return `<circle cx="${cx}" cy="${cy}" r="${r}"${attributes(list)}/>`;
}

export function ellipse(cx: number, cy: number, rx: number, ry: number, list: Attributes): string {
  return `<ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${ry}"${attributes(list)}/>`;
}

export function path(d: string, list: Attributes): string {
  return `<path d="${d}"${attributes(list)}/>`;
}

export function group(drawing: string, list: Attributes): string {
  return `<g${attributes(list)}>${drawing}</g>`;
}

/** Moves, turns and scales a drawing about its own origin. */
export function place(drawing: string, x: number, y: number, scale = 1, degrees = 0): string {
  return `<g transform="translate(${x} ${y}) rotate(${degrees}) scale(${scale})">${drawing}</g>`;
}

/** A drawing together with its mirror image on the other side of x = 0. */
export function mirrored(drawing: string): string {
  return drawing + group(drawing, { transform: 'scale(-1 1)' });
}

/** Lifts a figure from what it stands on. */
export function lifted(drawing: string): string {
  return group(drawing, { filter: shadow(4, 4, '#1a0d06', 0.45) });
}

/** Repeats a drawing around the origin. */
export function around(count: number, drawing: string, from = 0): string {
  return Array.from(
    { length: count },
    (_, i) => `<g transform="rotate(${from + (i * 360) / count})">${drawing}</g>`,
  ).join('');
}

/** The faces of the game by the names in their files: titles and buttons, running text, brush words. */
const faces = {
  title: { family: 'ZCOOL KuaiLe', weight: 400, middle: 0.36 },
  text: { family: 'Noto Sans SC Thin Medium', weight: 400, middle: 0.37 },
  bold: { family: 'Noto Sans SC Thin', weight: 700, middle: 0.37 },
  /** Digits and Latin letters beside the title face, which has none that fit. */
  black: { family: 'Noto Sans SC Thin Black', weight: 400, middle: 0.37 },
  brush: { family: 'Ma Shan Zheng', weight: 400, middle: 0.33 },
} as const;
export type Face = keyof typeof faces;

/** One line of text with its middle at (x, y). */
export function word(text: string, x: number, y: number, size: number, face: Face, list: Attributes): string {
  const { family, weight, middle } = faces[face];
  return `<text${attributes({
    x,
    // How far the middle of a character stands above its base line differs from face to face.
    y: (y + size * middle).toFixed(2),
    fontFamily: family,
    fontWeight: weight,
    fontSize: size,
    textAnchor: 'middle',
    ...list,
  })}>${text}</text>`;
}
