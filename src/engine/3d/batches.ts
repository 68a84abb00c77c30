import {
  AdditiveBlending,
  Box2,
  type BufferGeometry,
  DoubleSide,
  BufferGeometry as Geometry,
  InstancedBufferAttribute,
  InstancedMesh,
  Matrix4,
  MeshBasicMaterial,
  MeshLambertMaterial,
  MeshStandardMaterial,
  type Scene,
  ShadowMaterial,
  SRGBColorSpace,
  Color as ThreeColor,
  type Material as ThreeMaterial,
  Texture as ThreeTexture,
  Vector2,
  type WebGLRenderer,
} from 'three';
import { keepTrying } from '../retry';
import type { Material } from './material';
import { type Mesh, shownMeshes } from './mesh';
import type { Texture } from './texture';

/** What was drawn last of a mesh, and where in which batch. */
interface Place {
  batch: Batch;
  at: number;
  world: number;
  mesh: number;
  material: number;
}

/** Meshes with the same geometry, layer and like materials: one draw call, however many there are. */
class Batch {
  readonly members: Mesh[] = [];
  object: InstancedMesh;
  #shifts: InstancedBufferAttribute;

  constructor(
    private readonly scene: Scene,
    private readonly geometry: BufferGeometry,
    readonly look: ThreeMaterial,
    layer: number,
    order: number,
  ) {
    [this.object, this.#shifts] = this.#make(8);
    this.object.layers.set(layer);
    this.object.renderOrder = order;
  }

  add(mesh: Mesh): number {
    const at = this.members.length;
    if (at === this.object.instanceMatrix.count) this.#grow();
    this.members.push(mesh);
    this.object.count = this.members.length;
    this.object.castShadow = mesh.castShadow;
    this.object.receiveShadow = mesh.receiveShadow;
    return at;
  }

  /** The last member moves into the gap. Gives it back, so that its place can be noted. */
  remove(at: number): Mesh | undefined {
    const last = this.members.pop();
    this.object.count = this.members.length;
    if (!last || at === this.members.length) return undefined;
    this.members[at] = last;
    return last;
  }

  write(mesh: Mesh, at: number): void {
    const { object } = this;
    object.setMatrixAt(at, mesh.node.body.view);
    object.instanceMatrix.needsUpdate = true;
    const { r, g, b, a } = (mesh.material as Material).mainColor;
    tint.setRGB(r / 255, g / 255, b / 255, SRGBColorSpace);
    object.setColorAt(at, tint);
    if (object.instanceColor) object.instanceColor.needsUpdate = true;
    if (this.look.transparent) {
      this.look.opacity = a / 255;
      this.#setTexture((mesh.material as Material).mainTexture);
    }
    const [u, v] = mesh.mesh?.shift ?? [0, 0];
    if (u === this.#shifts.getX(at) && v === this.#shifts.getY(at)) return;
    this.#shifts.setXY(at, u, v);
    this.#shifts.needsUpdate = true;
  }

  #setTexture(texture: Texture | null): void {
    const { look } = this;
    if (!('map' in look)) return;
    const map = texture && threeTexture(texture);
    if (map === look.map) return;
    if (!map !== !look.map) look.needsUpdate = true;
    look.map = map;
  }

  #make(room: number): [InstancedMesh, InstancedBufferAttribute] {
    const geometry = new Geometry();
    geometry.index = this.geometry.index;
    Object.assign(geometry.attributes, this.geometry.attributes);
    const shifts = new InstancedBufferAttribute(new Float32Array(room * 2), 2);
    geometry.setAttribute('instanceShift', shifts);
    const object = new InstancedMesh(geometry, this.look, room);
    object.instanceColor = new InstancedBufferAttribute(new Float32Array(room * 3), 3);
    object.matrixAutoUpdate = false;
    object.frustumCulled = false;
    object.count = 0;
    this.scene.add(object);
    return [object, shifts];
  }

  #grow(): void {
    const old = this.object;
    const oldShifts = this.#shifts;
    [this.object, this.#shifts] = this.#make(old.instanceMatrix.count * 2);
    this.object.layers.mask = old.layers.mask;
    this.object.renderOrder = old.renderOrder;
    this.object.instanceMatrix.array.set(old.instanceMatrix.array);
    if (old.instanceColor) this.object.instanceColor?.array.set(old.instanceColor.array);
    this.#shifts.array.set(oldShifts.array);
    this.scene.remove(old);
    old.dispose();
  }
}

const tint = new ThreeColor();
const point = new Matrix4().makeScale(0, 0, 0);

/** Numbers things, for keys. */
const ids = new WeakMap<object, number>();
let lastId = 0;

function id(thing: object | null | undefined): number {
  if (!thing) return 0;
  let known = ids.get(thing);
  if (!known) {
    known = ++lastId;
    ids.set(thing, known);
  }
  return known;
}

/** Keeps the drawn scene equal to the meshes that are shown, touching only what changed. */
export class Batches {
  readonly #batches = new Map<string, Batch>();
  readonly #places = new Map<Mesh, Place>();
  /** Draws all surfaces matt, for slow machines. */
  isPlain = false;

  constructor(
    private readonly scene: Scene,
    private readonly layerNumber: (name: string) => number,
  ) {}

  /** Makes place for what is still out of sight, so that its shaders come with all others. */
  expect(meshes: Iterable<Mesh>): void {
    for (const mesh of meshes) if (this.#canShow(mesh)) this.#batchFor(mesh, mesh.material);
  }

  /**
   * True when anything that casts a shadow has changed. The first picture has a point of everything expected: the
   * graphics card would otherwise hold up the hand's first throw, to get ready for it.
   */
  update(isFirst = false): boolean {
    let changed = false;
    for (const [mesh, place] of this.#places) {
      if (shownMeshes.has(mesh) && mesh.mesh && mesh.material) continue;
      this.#remove(mesh, place);
      changed ||= mesh.castShadow;
    }
    for (const mesh of shownMeshes) {
      if (!this.#canShow(mesh)) continue;
      const { material } = mesh;
      const world = mesh.node.body.refresh();
      let place = this.#places.get(mesh);
      if (
        place &&
        place.world === world &&
        place.mesh === mesh.version &&
        place.material === material.version
      )
        continue;
      const batch = this.#batchFor(mesh, material);
      if (place?.batch !== batch) {
        if (place) this.#remove(mesh, place);
        place = { batch, at: batch.add(mesh), world: 0, mesh: 0, material: 0 };
        this.#places.set(mesh, place);
      }
      if (place.world !== world) changed ||= mesh.castShadow;
      place.world = world;
      place.mesh = mesh.version;
      place.material = material.version;
      batch.write(mesh, place.at);
    }
    for (const { object, members } of this.#batches.values()) {
      object.count = members.length || Number(isFirst);
      if (members.length > 0 || !isFirst) continue;
      object.setMatrixAt(0, point);
      object.instanceMatrix.needsUpdate = true;
    }
    return changed;
  }

  #canShow(mesh: Mesh): mesh is Mesh & { material: Material } {
    return !!mesh.mesh && !!mesh.material && !(this.isPlain && mesh.material.finish.onlyShadows);
  }

  #remove(mesh: Mesh, place: Place): void {
    this.#places.delete(mesh);
    const moved = place.batch.remove(place.at);
    const movedPlace = moved && this.#places.get(moved);
    if (!moved || !movedPlace) return;
    movedPlace.at = place.at;
    place.batch.write(moved, place.at);
  }

  #batchFor(mesh: Mesh, material: Material): Batch {
    const { finish, mainTexture } = material;
    const { layer } = mesh.node.body;
    const geometry = (mesh.mesh as { geometry: BufferGeometry }).geometry;
    const key = [
      ...[id(geometry), ...Object.values(finish), layer, mesh.castShadow, mesh.receiveShadow],
      // What shows through has opacity and texture of its own; the others share by texture.
      id(finish.transparent ? material : mainTexture),
    ].join();
    let batch = this.#batches.get(key);
    if (!batch) {
      const look = makeLook(material, 'shift' in geometry.attributes, this.isPlain);
      batch = new Batch(this.scene, geometry, look, this.layerNumber(layer), finish.order);
      this.#batches.set(key, batch);
    }
    return batch;
  }
}

function makeLook(
  { finish, mainColor, mainTexture }: Material,
  isShifted: boolean,
  isPlain: boolean,
): ThreeMaterial {
  if (finish.onlyShadows) {
    const { r, g, b } = mainColor;
    const color = new ThreeColor().setRGB(r / 255, g / 255, b / 255, SRGBColorSpace);
    return new ShadowMaterial({ color, depthWrite: false });
  }
  const map = mainTexture && threeTexture(mainTexture);
  const look = finish.unlit
    ? new MeshBasicMaterial({ map })
    : isPlain
      ? new MeshLambertMaterial({ map })
      : new MeshStandardMaterial({ map, roughness: finish.roughness, metalness: finish.metalness });
  if (finish.doubleSided) look.side = DoubleSide;
  if (finish.glowing) look.blending = AdditiveBlending;
  look.transparent = finish.transparent;
  if (finish.transparent || finish.decal) look.depthWrite = false;
  if (finish.decal) {
    look.polygonOffset = true;
    look.polygonOffsetFactor = look.polygonOffsetUnits = -1;
  }
  if (isShifted) {
    look.onBeforeCompile = (shader) => {
      shader.vertexShader = shader.vertexShader
        .replace(
          '#include <common>',
          'attribute float shift;\nattribute vec2 instanceShift;\n#include <common>',
        )
        .replace('#include <uv_vertex>', '#include <uv_vertex>\nvMapUv += instanceShift * shift;');
    };
    look.customProgramCacheKey = () => 'shifted';
  }
  return look;
}

const threeTextures = new Map<Texture, ThreeTexture>();

/** Gives the graphics card its memory back. A texture that is drawn again is sent again. */
export function unloadTextures(): void {
  for (const texture of threeTextures.values()) texture.dispose();
}

export function threeTexture(texture: Texture): ThreeTexture {
  let made = threeTextures.get(texture);
  if (!made) {
    made = new ThreeTexture();
    made.colorSpace = SRGBColorSpace;
    made.flipY = false;
    made.anisotropy = 8;
    threeTextures.set(texture, made);
    Object.defineProperty(made.source, 'data', { get: () => texture.pixels });
    made.onUpdate = ({ source }) => source.dataReady && texture.forgetBitmap();
    if (texture.image) made.needsUpdate = true;
    else void showLateImage(made, texture);
  }
  return made;
}

/** How many rows of a picture go to the graphics card in one frame. */
const STRIP = 512;

/** Sent at once, that of the tiles would hold up a phone for a third of a second. Cut short, it is sent whole later. */
export function* sendInStrips(renderer: WebGLRenderer, texture: ThreeTexture): Generator {
  const { source } = texture;
  const { width, height } = texture.image as ImageBitmap;
  const bitmap = new ThreeTexture(texture.image);
  const strip = new Box2(new Vector2(), new Vector2(width, 0));
  source.dataReady = texture.mipmapsAutoUpdate = false;
  try {
    renderer.initTexture(texture);
    while (strip.max.y < height) {
      strip.min.y = strip.max.y;
      strip.max.y = Math.min(strip.min.y + STRIP, height);
      texture.mipmapsAutoUpdate = strip.max.y === height;
      renderer.copyTextureToTexture(bitmap, texture, strip, strip.min);
      yield;
    }
  } finally {
    source.dataReady = true;
    if (texture.mipmapsAutoUpdate) texture.onUpdate?.(texture);
    else texture.needsUpdate = texture.mipmapsAutoUpdate = true;
  }
}

/** A texture outlives its scene and serves the next one, so it stays wanted. */
async function showLateImage(made: ThreeTexture, texture: Texture): Promise<void> {
  await keepTrying(
    () => texture.load(),
    () => true,
  );
  made.needsUpdate = true;
}
