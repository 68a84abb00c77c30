/*
 * Sets the mini-game host as soon as the module is imported.
 */
import { setHost } from '../engine/host';
import { miniGameHost } from '../engine/minigame/host';

setHost(miniGameHost());
