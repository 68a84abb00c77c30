import type { WebGLRenderer as InterfaceRenderer } from 'pixi.js';
import { Scene, WebGLRenderer } from 'three';
import { setStage3D } from '../stage3d';
import { Batches, unloadTextures } from './batches';
import { DEFAULT_LAYER } from './body3d';
import { liveCameras } from './camera';
import { syncObjects } from './threeObject';

/** Everything that the 3D cameras see. Nodes are not part of it; their components put their pictures here. */
export const scene = new Scene();
scene.matrixWorldAutoUpdate = false;

const layers = [DEFAULT_LAYER];

function layerNumber(name: string): number {
  if (!layers.includes(name)) layers.push(name);
  return layers.indexOf(name);
}

const batches = new Batches(scene, layerNumber);

let renderer: WebGLRenderer | null = null;
/** Whether the last frame had a camera. */
let wasWatched = false;

/** Figures of the last frame. */
export const drawn = { calls: 0, triangles: 0 };

/**
 * The 3D library joins the context that the interface has made. The two keep notes of the context's state, so
 * each has to forget them when it takes over from the other. Both put everything back after a lost context.
 */
function join({ gl, canvas }: InterfaceRenderer): WebGLRenderer {
  const resetUploads = () => {
    gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false);
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false);
  };
  resetUploads();
  canvas.addEventListener('webglcontextrestored', resetUploads);
  const joined = new WebGLRenderer({ canvas: canvas as HTMLCanvasElement, context: gl });
  canvas.addEventListener('webglcontextrestored', () => {
    joined.shadowMap.needsUpdate = true;
  });
  joined.autoClear = false;
  joined.info.autoReset = false;
  joined.shadowMap.autoUpdate = false;
  // A canvas without smoothing was made for a slow machine, which does better without shadows and shine too.
  batches.isPlain = gl.getContextAttributes()?.antialias === false;
  joined.shadowMap.enabled = !batches.isPlain;
  return joined;
}

setStage3D({
  render(pixi) {
    if (liveCameras.size === 0 && !renderer) return;
    renderer ??= join(pixi);
    const changed = batches.update();
    if (syncObjects(scene, layerNumber) || changed) renderer.shadowMap.needsUpdate = true;
    if (wasWatched && liveCameras.size === 0) unloadTextures();
    wasWatched = liveCameras.size > 0;
    if (!wasWatched) return;
    renderer.resetState();
    renderer.info.reset();
    renderer.setRenderTarget(null);
    renderer.setViewport(0, 0, pixi.canvas.width, pixi.canvas.height);
    for (const camera of [...liveCameras].sort((a, b) => a.order - b.order)) {
      const { view } = camera;
      view.layers.mask = 0;
      for (const name of camera.layers) view.layers.enable(layerNumber(name));
      renderer.clearDepth();
      renderer.render(scene, view);
    }
    drawn.calls = renderer.info.render.calls;
    drawn.triangles = renderer.info.render.triangles;
    // What `resetState` takes for granted. Otherwise pictures with a filter would get a black box.
    pixi.gl.clearColor(0, 0, 0, 0);
    pixi.resetState();
  },
});
