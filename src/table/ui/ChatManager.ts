import { Component } from '../../engine';

/** The table's chat. */
export class ChatManager extends Component {}
