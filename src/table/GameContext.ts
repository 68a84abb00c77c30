import { Component } from '../engine';
import type { FanHelper } from '../rules/FanHelper';

/** The root of a table scene. It stays readable after the scene has gone. */
export class GameContext extends Component {
  fanHelper!: FanHelper;
}
