import { Component } from '../engine';

/** Keeps the tiles of past tables for the next one. */
export class HandCardPool extends Component {}
