/*
 * Offers the layout of the login screen under the view name LoginPanel.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { loginPanel } from './LoginPanel.layout';

export default viewBundle({ LoginPanel: loginPanel });
