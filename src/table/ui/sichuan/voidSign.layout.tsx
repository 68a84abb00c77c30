import { frame, link, type Node, type NodeProps, part, Sprite } from '../../../engine';
import type { PlayerInfo } from '../seats/PlayerInfo';
import { PlayerDingQue } from './PlayerDingQue';
import { shownSuits } from './suits';

/** Where the sign sits on a player's picture. */
const SIGN_PLACE = { y: -38 };

/** A seat's void suit. */
export const VoidSign = ({ ref, ...node }: NodeProps & { ref: (sign: PlayerDingQue) => void }): Node =>
  part(PlayerDingQue, (sign) => {
    ref(sign);
    sign.dingQueFrame = shownSuits.map((suit) => frame(`void/sign-${suit}`));
    sign.dingQueShow = shownSuits.map((suit) => frame(`void/${suit}`));
    return <Sprite name="VoidSign" {...SIGN_PLACE} {...node} ref={link(sign, 'sprite')} />;
  });

/** The same on an online seat, with the places between which it can fly in. */
export const voidSign = (info: PlayerInfo): Node => (
  <node name="VoidSuit" scale={1.1}>
    <VoidSign ref={link(info, 'playerDingQue')} />
    <node nodeRef={link(info, 'dingQueStartPos')} />
    <node {...SIGN_PLACE} nodeRef={link(info, 'dingQueFinishPos')} />
  </node>
);
