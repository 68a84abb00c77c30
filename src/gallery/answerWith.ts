import type { MessageType, PartialMessage } from '@protobuf-ts/runtime';
import { Cmd } from '../net/messages';

/** For samples of views that ask for their own data: every request gets this answer, under the next higher code. */
export function answerWith<T extends object>(message: MessageType<T>, fields: PartialMessage<T>): void {
  const content = message.toBinary(message.create({ result: { code: 0 }, ...fields }));
  appContext.networkManager.send = (request) => {
    const packet = [{ type: (request?.type ?? 0) + 1, content }];
    appContext.uiMgr.scheduleOnce(
      () => appContext.cmdRouter.offerReadCmd(Cmd.PacketGroup.create({ packet })),
      0.05,
    );
  };
}
