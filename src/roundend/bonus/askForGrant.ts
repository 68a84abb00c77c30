import type { Cmd, UnreceivedCmd } from '../../net/messages';
import type { Reply } from '../../net/ResultCode';

type Grant = UnreceivedCmd.UnreceivedProps;

/** Claims a reward behind the mask. A yes without goods is only said to the player, who may then try again. */
export function askForGrant(
  claim: Cmd.Packet,
  dataKey: string,
  onGranted: (grant: Grant) => void,
  onFailure: () => void,
): void {
  const onOk = ({ unreceivedProps }: Reply & { unreceivedProps?: Grant }) => {
    if (unreceivedProps) onGranted(unreceivedProps);
    else appContext.uiMgr.showToast('缺少奖励数据~');
  };
  appContext.rewardCmdHelper.claim(claim, dataKey, onOk, onFailure);
}
