import { Component } from '../../engine';

/** The place of the table's chat, which does not exist yet. */
export class ChatManager extends Component {}
