import type { WebGLRenderer as InterfaceRenderer } from 'pixi.js';
import { Box2, InstancedMesh, Scene, Vector2, WebGLRenderer } from 'three';
import { stage } from '../2d/body2d';
import { root } from '../scenes';
import { setStage3D } from '../stage3d';
import { Batches, sendInStrips, threeTexture, unloadTextures } from './batches';
import { DEFAULT_LAYER } from './body3d';
import { liveCameras } from './camera';
import { Changes } from './changes';
import { raycast } from './collider';
import { KeptPicture } from './keptPicture';
import { Mesh } from './mesh';
import { drawNearby } from './nearby';
import { decodedTextures } from './texture';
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
const changes = new Changes();
const kept = new KeptPicture();

let renderer: WebGLRenderer | null = null;
/** Whether the last frame had a camera. */
let wasWatched = false;

/** Figures of the last frame. */
export const drawn = { calls: 0, triangles: 0 };

/**
 * The 3D library joins the context that the interface has made. The two keep notes of the context's state, so
 * each has to forget them when it takes over from the other. Both put everything back after a lost context.
 */
function join(pixi: InterfaceRenderer): WebGLRenderer {
  const { gl, canvas } = pixi;
  const resetUploads = () => {
    gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false);
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false);
  };
  resetUploads();
  canvas.addEventListener('webglcontextrestored', resetUploads);
  const joined = new WebGLRenderer({ canvas: canvas as HTMLCanvasElement, context: gl });
  canvas.addEventListener('webglcontextrestored', () => {
    stopPreparing();
    joined.shadowMap.needsUpdate = true;
    changes.forget();
    // In the hall nothing else does, and PixiJS would draw with the table's settings: nearly nothing.
    handBack(pixi);
  });
  joined.autoClear = false;
  joined.info.autoReset = false;
  joined.shadowMap.autoUpdate = false;
  // A canvas without smoothing was made for a slow machine, which does better without shadows and shine too.
  batches.isPlain = gl.getContextAttributes()?.antialias === false;
  joined.shadowMap.enabled = !batches.isPlain;
  handBack(pixi);
  return joined;
}

function handBack(pixi: InterfaceRenderer): void {
  // What `resetState` takes for granted. Otherwise pictures with a filter would get a black box.
  pixi.gl.clearColor(0, 0, 0, 0);
  pixi.resetState();
}

/** All in one frame with the first picture of a table, this would hold up a phone for half a second. */
function* prepare(pixi: InterfaceRenderer): Generator {
  renderer ??= join(pixi);
  yield;
  batches.update();
  batches.expect([...root.walk()].flatMap(({ components }) => components.filter((it) => it instanceof Mesh)));
  syncObjects(scene, layerNumber);
  renderer.shadowMap.needsUpdate = true;
  const meshes = scene.children.filter((object) => object instanceof InstancedMesh);
  const shown = meshes.flatMap(({ material }) => material.map ?? []);
  // Those of the tiles too, which may come only with the next frames.
  for (const texture of decodedTextures) yield* sendInStrips(renderer, threeTexture(texture));
  for (const texture of new Set(shown)) {
    renderer.initTexture(texture);
    yield;
  }
  // One camera is enough: all see the same kinds of lights, and so need the same shaders.
  const [{ view }] = liveCameras;
  let isCompiled = false;
  renderer.compileAsync(scene, view).finally(() => {
    isCompiled = true;
  });
  // Should a graphics driver never tell, the first picture waits for the shaders.
  for (let frame = 0; !isCompiled && frame < 60; frame++) yield;
  // Whoever first asks for a shader's inputs waits until the graphics card has done all of the above.
  for (const program of renderer.info.programs ?? []) program.getUniforms();
  yield;
}

let preparation: Generator | null = null;

function stopPreparing(): void {
  preparation?.return(null);
  preparation = null;
}

setStage3D({
  isHit: (x, y) =>
    [...liveCameras].some((camera) => {
      const hit = raycast(camera.ray(x, y));
      return hit && camera.layers.includes(hit.node.body.layer);
    }),
  getReady(pixi) {
    if (wasWatched || liveCameras.size === 0) {
      stopPreparing();
      return true;
    }
    preparation ??= prepare(pixi);
    // PixiJS may have sent a picture since the last step.
    pixi.gl.pixelStorei(pixi.gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false);
    const isReady = preparation.next().done === true;
    handBack(pixi);
    // Left to itself, the graphics card would begin with all of it only when the first picture waits for it.
    pixi.gl.flush();
    return isReady;
  },
  render(pixi, drawBackdrop) {
    if (liveCameras.size === 0 && !renderer) return drawBackdrop();
    renderer ??= join(pixi);
    const haveShadowsMoved = batches.update(!wasWatched);
    if (syncObjects(scene, layerNumber) || haveShadowsMoved) renderer.shadowMap.needsUpdate = true;
    if (wasWatched && liveCameras.size === 0) {
      unloadTextures();
      kept.unload();
      changes.forget();
    }
    wasWatched = liveCameras.size > 0;
    if (!wasWatched) return drawBackdrop();
    const { width, height } = pixi.canvas;
    const views = [...liveCameras]
      .sort((a, b) => a.order - b.order)
      .map(({ view, layers }) => {
        view.layers.mask = 0;
        for (const name of layers) view.layers.enable(layerNumber(name));
        return view;
      });
    const whole = new Box2(new Vector2(), new Vector2(width, height));
    const changed = changes.find(scene, views, stage.backdrop, whole);
    renderer.info.reset();
    kept.draw(renderer, changed, whole, drawBackdrop, (part) => {
      for (const view of views) {
        renderer?.clearDepth();
        drawNearby(scene, view, part, whole, () => renderer?.render(scene, view));
      }
    });
    drawn.calls = renderer.info.render.calls;
    drawn.triangles = renderer.info.render.triangles;
    handBack(pixi);
  },
});
