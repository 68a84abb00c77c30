import {
  DepthTexture,
  LessEqualCompare,
  type LightShadow,
  LinearFilter,
  type PerspectiveCamera,
  RedFormat,
  UnsignedShortType,
  WebGLRenderTarget,
} from 'three';

const maps = new Map<string, WebGLRenderTarget>();

/**
 * Gives a lamp a shadow map of three bytes a pixel, where the library's own takes eight. The lamp that comes with the
 * next table gets the same one. Call it once the shadow's size and camera are set, and only for a lamp that the
 * first camera sees: nothing can be drawn with a map that has never been filled.
 */
export function useLeanShadowMap(shadow: LightShadow): void {
  const { width, height } = shadow.mapSize;
  const key = `${width}×${height}`;
  let map = maps.get(key);
  if (!map) {
    const depthTexture = new DepthTexture(width, height, UnsignedShortType);
    depthTexture.compareFunction = LessEqualCompare;
    depthTexture.minFilter = depthTexture.magFilter = LinearFilter;
    map = new WebGLRenderTarget(width, height, { format: RedFormat, depthTexture });
    maps.set(key, map);
  }
  shadow.map = map;
  (shadow.camera as PerspectiveCamera).updateProjectionMatrix();
}
