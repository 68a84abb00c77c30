import { Component, frame, Node, Sprite, screen } from '../../engine';

const PETALS = 14;
/** Design units that a petal falls in a second. */
const SPEED = 34;

/** Plum blossom petals that the wind carries past, a little faster the nearer they are. */
export class PetalFall extends Component {
  #time = 0;

  override onLoad(): void {
    for (let i = 0; i < PETALS; i++) {
      const petal = new Node('Petal');
      petal.addComponent(Sprite).frame = frame('petal/1');
      this.node.addChild(petal);
    }
    this.update(0);
  }

  override update(dt: number): void {
    this.#time += dt;
    const { width, height } = screen.visible;
    this.node.children.forEach((petal, i) => {
      // The golden ratio spreads them without a pattern that the eye could find.
      const own = (i * 0.618034) % 1;
      const near = 0.45 + 0.55 * ((i * 0.381966 * 3) % 1);
      const fallen = (this.#time * SPEED * near + own * height * 3) % (height + 80);
      const wind = this.#time * 22 * near + i * 173;
      petal.setPosition(
        ((wind + 36 * Math.sin(this.#time * 0.9 + i)) % (width + 80)) - width / 2 - 40,
        height / 2 + 40 - fallen,
      );
      petal.angle = this.#time * 40 * near + i * 57;
      // A petal that turns over looks narrow.
      petal.scale = { x: 0.8 * near * Math.cos(this.#time * 1.3 + i * 2), y: 0.8 * near };
    });
  }
}
