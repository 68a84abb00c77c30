/*
 * Exports the relief dialog's prefab together with its sprite sheets.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { roomReliefDialog } from './RoomReliefDialog.layout';

export default viewBundle({ RoomReliefDialog: roomReliefDialog }, { sheets: ['glow', 'numbers', 'revive'] });
