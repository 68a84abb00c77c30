/** The engine's public face: everything but the 3D part, which loads with the table. */
export * from './2d/index';
export * from './assets';
export * from './component';
export { director } from './director';
export * from './easing';
export { contain, onContainedError, reportError } from './errors';
export * from './handler';
export * from './host';
export { attach, type Children, type Fields, link, type NodeProps } from './jsx-runtime';
export * from './math';
export { isValid, Node } from './node';
export * from './prefab';
export * from './remote';
export { resetScenes, root, type SceneModule, type SceneRecipe, scenes } from './scenes';
export { screen } from './screen';
export * from './sound';
export { stopTweens, type Tween, type TweenOptions, tween } from './tween';
