/*
 * Registers the hall's prefab under the view name HallPanel, with its sprite sheet.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { hallPanel } from './HallPanel.layout';

export default viewBundle({ HallPanel: hallPanel }, { sheets: ['hall'] });
