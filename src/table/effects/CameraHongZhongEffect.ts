import { Euler, Quaternion, Vector3 } from 'three';
import { GameListenerEnum } from '../../core/enums/GameListenerEnum';
import { Component, type Quat, stopTweens, tween, type Vec3, vec3 } from '../../engine';

const DEGREES = 180 / Math.PI;
const upwards = new Vector3(0, 1, 0);
const plain = ({ x, y, z }: Vec3): Vec3 => ({ x, y, z });

/** Swings the table's camera around a won wild tile and back. */
export class CameraHongZhongEffect extends Component {
  /** Where the camera returns to. */
  cameraInitPos = vec3();
  cameraInitRotation = vec3(-48, 0, 0);
  /** How near it comes. */
  targetDistance = 23;
  /** The swing about the vertical, in radians; whole turns do not count. */
  radian = -45;

  readonly #forward = new Vector3();

  override onEnable(): void {
    this.cameraInitPos = this.node.worldPosition;
    this.cameraInitRotation = this.node.eulerAngles;
    appContext.listenerMgr.add(GameListenerEnum.CAMERA_ANI, this, this.playEffect);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  playEffect(target: Vec3): void {
    this.setMove(target);
  }

  setMove(target: Vec3): void {
    const { x, y, z } = this.node.eulerAngles;
    const turn = new Euler(x / DEGREES, y / DEGREES, z / DEGREES, 'YZX');
    this.#forward.set(0, 0, -1).applyEuler(turn).multiplyScalar(this.targetDistance);
    const start = new Vector3().copy(target).sub(this.#forward);
    const { position, rotation } = this.getFinalPosAndQuat(start, target);
    const angles = new Euler().setFromQuaternion(new Quaternion().copy(rotation), 'YZX');

    stopTweens(this.node);
    tween(this.node)
      .to(1, {
        worldPosition: position,
        eulerAngles: vec3(angles.x * DEGREES, angles.y * DEGREES, angles.z * DEGREES),
      })
      .delay(1)
      .to(1, { worldPosition: this.cameraInitPos, eulerAngles: this.cameraInitRotation })
      .start();
  }

  /** Where a camera at `start` ends when it swings around the target with its eye on it. */
  getFinalPosAndQuat(start: Vec3, target: Vec3): { position: Vec3; rotation: Quat } {
    const swing = new Quaternion().setFromAxisAngle(upwards, this.radian);
    const position = new Vector3().copy(start).sub(target).applyQuaternion(swing).add(target);
    const { x, y, z, w } = swing.multiply(new Quaternion().copy(this.node.worldRotation)).normalize();
    return { position: plain(position), rotation: { x, y, z, w } };
  }
}
