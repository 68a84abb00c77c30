import { Component } from '../component';
import { Node3D } from './node3d';

/** A place for a shower of sparks or streaks. Nothing at the table sets one off yet, so it draws nothing. */
export class Particles extends Component {
  static override readonly nodeType = Node3D;

  isPlaying = false;

  play(): void {
    this.isPlaying = true;
  }
}
