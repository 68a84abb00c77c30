/*
 * Bundles the number pad with the 'social' sheet it asks for.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { joinFriendRoomDialog } from './JoinFriendRoomDialog.layout';

export default viewBundle({ JoinFriendRoomDialog: joinFriendRoomDialog }, { sheets: ['social'] });
