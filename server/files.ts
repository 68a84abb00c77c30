import { readdirSync, readFileSync, statSync } from 'node:fs';
import { extname, join, resolve, sep } from 'node:path';
import type { HttpAnswer } from './http';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
  '.glb': 'model/gltf-binary',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.wav': 'audio/wav',
};

/** Serves the files of one folder and of nothing outside it. */
export class Files {
  readonly #root: string;
  readonly #cache = new Map<string, { changed: number; body: Uint8Array }>();

  constructor(root: string) {
    this.#root = resolve(root);
  }

  /** The answer for a path of the address, or null when there is no such file. */
  serve(path: string, host: string): HttpAnswer | null {
    const file = this.#locate(path);
    const body = file && this.read(file);
    if (!file || !body) return null;
    const type = TYPES[extname(file).toLowerCase()] ?? 'application/octet-stream';
    const headers: Record<string, string> = { 'content-type': type, 'cache-control': caching(path) };
    if (type.startsWith('text/html')) headers['content-security-policy'] = contentPolicy(host);
    return { status: 200, headers, body, brotli: this.read(`${file}.br`) ?? undefined };
  }

  #locate(path: string) {
    let name: string;
    try {
      name = decodeURIComponent(path);
    } catch {
      return null;
    }
    if (name.includes('\0') || name.includes('\\')) return null;
    const file = resolve(this.#root, `.${name.endsWith('/') ? `${name}index.html` : name}`);
    return file.startsWith(this.#root + sep) ? file : null;
  }

  /** Null for all that is no file: folders, paths that lead on behind a file, names that are too long. */
  protected read(file: string): Uint8Array | null {
    try {
      const { mtimeMs: changed } = statSync(file);
      const cached = this.#cache.get(file);
      if (cached?.changed === changed) return cached.body;
      const body = readFileSync(file);
      this.#cache.set(file, { changed, body });
      return body;
    } catch {
      return null;
    }
  }
}

/** The whole paths of all files below a folder. There are none while it is missing, or somebody is just emptying it. */
export function filesIn(folder: string): string[] {
  try {
    const entries = readdirSync(folder, { recursive: true, withFileTypes: true });
    return entries.filter((entry) => entry.isFile()).map(({ parentPath, name }) => join(parentPath, name));
  } catch {
    return [];
  }
}

/** The build puts a hash of the content into the names under /assets/, so those never change. */
function caching(path: string) {
  if (path.startsWith('/assets/')) return 'public, max-age=31536000, immutable';
  if (path.startsWith('/avatars/')) return 'public, max-age=86400';
  return 'no-cache';
}

/** Players' pictures may come from anywhere; everything else comes from this server. */
function contentPolicy(host: string) {
  return [
    "default-src 'self'",
    "script-src 'self'",
    "worker-src 'self' blob:",
    "img-src 'self' data: blob: https: http:",
    "media-src 'self' data: blob:",
    `connect-src 'self' data: blob: ws://${host}`,
    "object-src 'none'",
    "base-uri 'none'",
    "form-action 'none'",
    "frame-ancestors 'self'",
  ].join('; ');
}
