/**
 * The wire messages, one namespace for each package. A name is both the type and the message type:
 *
 *     const data: RoomCmd.GameData = RoomCmd.GameData.fromBinary(bytes);
 *     const bytes = RoomCmd.PlayCard.toBinary(RoomCmd.PlayCard.create({ card: 41 }));
 *
 * Numbers, texts, flags and bytes that the sender left out read as 0, '', false and empty, lists as [];
 * only messages and fields marked `optional` read as undefined.
 */
export * as BonusCmd from '../generated/messages/BonusCmd';
export * as CheckInCmd from '../generated/messages/CheckInCmd';
export * as Cmd from '../generated/messages/Cmd';
export * as GameCmd from '../generated/messages/GameCmd';
export * as GateCmd from '../generated/messages/GateCmd';
export * as HallCmd from '../generated/messages/HallCmd';
export * as MailCmd from '../generated/messages/MailCmd';
export * as RechargeCmd from '../generated/messages/RechargeCmd';
export * as RedPointCmd from '../generated/messages/RedPointCmd';
export * as RoomCmd from '../generated/messages/RoomCmd';
export * as SharedCmd from '../generated/messages/SharedCmd';
export * as StoreCmd from '../generated/messages/StoreCmd';
export * as UnreceivedCmd from '../generated/messages/UnreceivedCmd';
export * as UserCmd from '../generated/messages/UserCmd';
