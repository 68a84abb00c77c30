/** The 3D kit. Only the table's code imports it, so that the hall runs without the 3D library. */
export { DEFAULT_LAYER } from './body3d';
export { Camera } from './camera';
export { BoxCollider, type Hit, raycast } from './collider';
export { type Finish, Material } from './material';
export { type Form, Mesh } from './mesh';
export { Node3D } from './node3d';
export { Particles } from './particles';
export { useLeanShadowMap } from './shadowMap';
export { drawn, scene } from './stage';
export { Texture } from './texture';
export { ThreeObject } from './threeObject';
