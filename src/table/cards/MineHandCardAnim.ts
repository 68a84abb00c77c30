import { Component } from '../../engine';

export class MineHandCardAnim extends Component {}
