import { Component } from '../engine';

/** Keeps the tiles of past tables for the next one. */
export class HandCardPool extends Component {
  /** Makes one more tile ahead of the first table; the hall calls it in every frame. */
  loadCardPrefab(): void {}
}
