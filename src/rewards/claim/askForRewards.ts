import { DataEnum } from '../../core/enums/DataEnum';
import { ask, type askUnseen } from '../../net/ask';
import type { UnreceivedCmd } from '../../net/messages';

/** Shows the player what has been granted to them and waits to be taken. */
export function askForRewards(send: typeof askUnseen = ask): void {
  const request = appContext.cmdBuilder.createGetUnreceiveProps();
  send<UnreceivedCmd.GetUnreceivedPropsResult>(
    request,
    DataEnum.GET_UNRECEIVE_PROPS_RESULT,
    ({ unreceivedProps }) => {
      // Answers to other requests lie in the same container, and not all of them have a list.
      if (unreceivedProps?.length > 0) {
        appContext.queueDialogHelper.showAcqUnreceivedDialogByList(unreceivedProps);
      }
    },
  );
}
