import type { MessageType, PartialMessage } from '@protobuf-ts/runtime';
import { CmdType } from './CmdType';
import { LoginCmdType } from './LoginCmdType';
import { Cmd, GateCmd, HallCmd, RoomCmd } from './messages';

/** What is missing stays out of the message. */
type Maybe<T> = T | null | undefined;

/** Makes the requests of the logins and the link. They carry the session token, so the log gets their codes only. */
export class LoginCmdBuilder {
  packet(type: number, content?: Uint8Array): Cmd.Packet {
    return Cmd.Packet.create({ type, content });
  }

  createGateLogin(
    username: Maybe<string>,
    token: Maybe<string>,
    sourceType: number,
    extraRequestData: Maybe<Uint8Array>,
    versionStr: Maybe<string>,
    clientInfo: Maybe<PartialMessage<GateCmd.ClientInfo>>,
    sourceOpenId: Maybe<string>,
  ): Cmd.Packet {
    const fields = { username, token, sourceType, extraRequestData, versionStr, clientInfo, sourceOpenId };
    return this.#login(LoginCmdType.GATE_LOGIN, GateCmd.GateLogin, fields);
  }

  createHallLogin(username: Maybe<string>, token: Maybe<string>): Cmd.Packet {
    return this.#login(LoginCmdType.HALL_LOGIN, HallCmd.HallLogin, { username, token });
  }

  /** Without a room id the server leads the player back to the table where a round still runs. */
  createRoomLogin(
    username: Maybe<string>,
    roomId: Maybe<number>,
    token: Maybe<string>,
    enterRoomParam: Maybe<Uint8Array>,
  ): Cmd.Packet {
    const fields = { username, roomId, token, enterRoomParam };
    return this.#login(LoginCmdType.ROOM_LOGIN, RoomCmd.RoomLogin, fields);
  }

  createHeartBeat(): Cmd.Packet {
    return this.#signal(CmdType.HEARTBEAT_REQUEST);
  }

  createHeartBeatResult(): Cmd.Packet {
    return this.#signal(CmdType.HEARTBEAT_RESPONSE);
  }

  createClearAccount(): Cmd.Packet {
    const message = HallCmd.CloseAccount.create();
    console.log('send cmd type: ', CmdType.CLOSE_ACCOUNT, message);
    return this.packet(CmdType.CLOSE_ACCOUNT, HallCmd.CloseAccount.toBinary(message));
  }

  #login<T extends object>(
    type: number,
    message: MessageType<T>,
    fields: { [K in keyof T]?: Maybe<unknown> },
  ): Cmd.Packet {
    console.log('send cmd type: ', type);
    return this.packet(type, message.toBinary(message.create(fields as PartialMessage<T>)));
  }

  #signal(type: number): Cmd.Packet {
    console.log('send cmd type: ', type);
    return this.packet(type);
  }
}
