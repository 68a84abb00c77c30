import { viewBundle } from '../../core/ui/viewBundle';
import { propsDialog } from './PropsDialog.layout';

export default viewBundle({ PropsDialog: propsDialog }, { sheets: ['wares', 'shop'] });
