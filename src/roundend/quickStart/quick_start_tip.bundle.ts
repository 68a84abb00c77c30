/*
 * Registers the prefab of the quick start tip by name.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { quickStartTip } from './QuickStartTip.layout';

export default viewBundle({ QuickStartTip: quickStartTip });
