/*
 * Offers the layout of the published information as a view bundle.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { publishedInfoDialog } from './PublishedInfoDialog.layout';

export default viewBundle({ PublishedInfoDialog: publishedInfoDialog });
