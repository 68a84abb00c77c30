import { Node, Sprite, type SpriteFrame, tween, type Vec3, vec3 } from '../../../engine';
import { DirectionEnum } from '../../enums/DirectionEnum';
import { BaseEffect } from './BaseEffect';

/** Beans spread over a circle around their start first. */
const RADIUS = 50;
/** How far a bean may lie from its place on the circle, to the right and up. */
const SCATTER = 60;

/** The circle lies a little towards the middle of the table. */
const shifts: Partial<Record<DirectionEnum, Vec3>> = {
  [DirectionEnum.BOTTOM]: vec3(5, 0),
  [DirectionEnum.TOP]: vec3(0, -5),
  [DirectionEnum.LEFT]: vec3(5, 0),
  [DirectionEnum.RIGHT]: vec3(-5, 0),
};

interface Bean {
  node: Node;
  distance: number;
  startPos: Vec3;
  endPos: Vec3;
}

/** Golden beans that burst out of a point and fly to another, the nearest first. */
export class GoldenEggFlyEffect extends BaseEffect {
  hongbaoFrame: SpriteFrame | null = null;

  _count = 0;
  _startDirList: readonly DirectionEnum[] = [];
  _startPosList: readonly Vec3[] = [];
  _endPosList: readonly Vec3[] = [];
  _callback: (() => void) | null = null;

  override init(
    count: number,
    directions: readonly DirectionEnum[],
    starts: readonly Vec3[],
    ends: readonly Vec3[],
    callback?: () => void,
  ): void {
    super.init();
    this._count = count;
    this._startDirList = directions;
    this._startPosList = starts;
    this._endPosList = ends;
    this._callback = callback ?? null;
    this.play();
  }

  override play(): void {
    super.play();
    this._startPosList.forEach((start, i) => {
      this.#burst(start, this._startDirList[i]);
    });
  }

  override onDisable(): void {
    this.node.destroyChildren();
    this._callback = null;
  }

  #burst(start: Vec3, direction: DirectionEnum): void {
    let arrived = 0;
    const arrive = () => {
      arrived++;
      if (arrived % 3 === 1) this._callback?.();
    };
    const beans = this.#circle(start, direction).map((startPos, i) => this.#makeBean(start, startPos, i));
    beans.sort((a, b) => a.distance - b.distance);
    beans.forEach(({ node, startPos, endPos }, i) => {
      tween(node)
        .to(0.1, { position: startPos })
        .delay(0.3 + 0.03 * i)
        .to(0.3, { position: endPos, scale: vec3(0.5, 0.5, 1) }, { easing: 'sineOut' })
        .call(arrive)
        .destroy()
        .start();
    });
  }

  #circle(start: Vec3, direction: DirectionEnum): Vec3[] {
    const shift = shifts[direction] ?? vec3();
    const step = (Math.round(360 / this._count) * Math.PI) / 180;
    return Array.from({ length: this._count }, (_, k) =>
      vec3(
        start.x + shift.x + RADIUS * Math.sin(k * step) + SCATTER * Math.random(),
        start.y + shift.y + RADIUS * Math.cos(k * step) + SCATTER * Math.random(),
      ),
    ).reverse();
  }

  #makeBean(start: Vec3, startPos: Vec3, i: number): Bean {
    const node = new Node('img_jd');
    node.addComponent(Sprite).frame = this.hongbaoFrame;
    node.position = start;
    this.node.addChild(node);
    const ends = this._endPosList;
    const endPos = ends[Math.min(Math.floor(i / ends.length), ends.length - 1)];
    return { node, startPos, endPos, distance: Math.hypot(endPos.x - startPos.x, endPos.y - startPos.y) };
  }
}
