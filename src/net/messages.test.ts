/*
 * Encodes wire messages to binary, decodes them again and expects nothing to be lost. The message
 * types are gathered from the exported namespaces at run time, so a newly exported one is covered
 * without a change here. Two tests walk that list, one with random records and one with a fixed
 * failed outcome; the other two name the types and fields whose form matters. The random records
 * come from a fixed seed, so a failure can be repeated.
 */
import { type FieldInfo, MessageType, type PartialMessage, ScalarType } from '@protobuf-ts/runtime';
import { describe, expect, it } from 'vitest';
import * as messages from './messages';
import { BonusCmd, Cmd, GameCmd, HallCmd, RoomCmd, StoreCmd, UserCmd } from './messages';

type Message = Record<string, unknown>;

const types = Object.values(messages)
  .flatMap((namespace) => Object.values(namespace))
  .filter((member): member is MessageType<Message> => member instanceof MessageType);

/** Random records: half of what may be absent is absent; numbers pass 32 bits and turn negative. */
function sampler(seed: number) {
  let state = seed;
  // The product stays below 2^31 * 48271, about 1.04e14, so it is exact in a double. The state
  // must not start at 0 or at a multiple of the modulus, as it would then stay 0 for good.
  const next = (below: number) => {
    state = (state * 48271) % 0x7fffffff;
    return state % below;
  };
  // The array literals are evaluated in full before one element is picked, so a draw inside them
  // advances the state even when its element is not chosen. Doubles are eighths from -125 to
  // 124.875, which binary fractions hold exactly.
  const scalar = (type: ScalarType): unknown => {
    if (type === ScalarType.STRING) return ['', '金豆', `id-${next(1e9)}`][next(3)];
    if (type === ScalarType.BOOL) return next(2) === 1;
    if (type === ScalarType.BYTES) return Uint8Array.from({ length: next(4) }, () => next(256));
    if (type === ScalarType.DOUBLE) return (next(2000) - 1000) / 8;
    return [0, -1, next(100), 1_790_000_000_000 + next(1e9), Number.MAX_SAFE_INTEGER][next(5)];
  };
  // Calls message for nested records, which calls back here for their fields. An enum or map field
  // ends in the error, so a schema that gains one needs a branch here first.
  const value = (field: FieldInfo) => {
    if (field.kind === 'message') return message(field.T() as MessageType<Message>);
    if (field.kind === 'scalar') return scalar(field.T);
    throw new Error(`${field.name}: only numbers, texts, flags, bytes and messages travel`);
  };
  const message = (type: MessageType<Message>): Message => {
    const partial: Message = {};
    for (const field of type.fields) {
      // Lists get zero to three entries and are never left out. Optional fields and nested
      // messages are present on the toss of a coin, while a plain scalar is set each time, since
      // its absence could not be told from its default.
      if (field.repeat) partial[field.localName] = Array.from({ length: next(4) }, () => value(field));
      else if (!(field.opt || field.kind === 'message') || next(2)) partial[field.localName] = value(field);
    }
    return type.create(partial);
  };
  return message;
}

const travel = <T extends object>(type: MessageType<T>, partial: PartialMessage<T>) =>
  type.fromBinary(type.toBinary(type.create(partial)));

describe('wire messages', () => {
  it('every message comes back as it was sent', () => {
    // Guards the loops: if the filter found no types, they would pass without checking anything.
    expect(types.length).toBeGreaterThan(300);
    // One sampler serves all types, so adding or reordering types changes the records of those
    // that follow.
    const message = sampler(20250101);
    for (const type of types) {
      for (let round = 0; round < 8; round++) {
        const sent = message(type);
        expect(type.fromBinary(type.toBinary(sent)), type.typeName).toEqual(sent);
      }
    }
  });

  it('every result can carry its outcome', () => {
    const outcome = { result: { code: 10001, msg: '金豆不足' } };
    for (const type of types) {
      if (!type.typeName.endsWith('Result') || type.typeName === 'SharedCmd.MsgResult') continue;
      // A type without a result field would drop the outcome when encoding, and the comparison
      // would fail.
      expect(travel(type, outcome), type.typeName).toMatchObject(outcome);
    }
  });

  it('absent and empty stay apart where they mean different things', () => {
    const numbers = {
      roomId: (roomId?: number) => travel(RoomCmd.RoomLogin, { roomId }).roomId,
      sex: (sex?: number) => travel(UserCmd.User, { sex }).sex,
      audioType: (audioType?: number) => travel(UserCmd.User, { audioType }).audioType,
      gifts: (waitReviveTime?: number) =>
        travel(RoomCmd.PushReviveGiftData, { waitReviveTime }).waitReviveTime,
      gift: (waitReviveTime?: number) =>
        travel(RoomCmd.PushSingleGiftReviveGiftData, { waitReviveTime }).waitReviveTime,
    };
    // A number not marked optional would come back as 0 in both cases, so the first value would be
    // 0 instead of undefined.
    for (const [name, send] of Object.entries(numbers))
      expect([send(), send(0)], name).toEqual([undefined, 0]);

    const bytes = {
      content: (content?: Uint8Array) => travel(Cmd.Packet, { content }).content,
      enterRoomParam: (enterRoomParam?: Uint8Array) =>
        travel(RoomCmd.RoomLogin, { enterRoomParam }).enterRoomParam,
    };
    const none = new Uint8Array();
    for (const [name, send] of Object.entries(bytes))
      expect([send(), send(none)], name).toEqual([undefined, none]);
  });

  it('fractions, lists and nested records keep their form', () => {
    // Only the given fields are compared; the defaults that decoding adds to the rest do not
    // matter.
    const check = <T extends object>(type: MessageType<T>, record: PartialMessage<T>) =>
      expect(travel(type, record), type.typeName).toMatchObject(record);

    // These need double precision on the wire: as a 32-bit float, 0.05 would come back as roughly
    // 0.0500000007 and fail.
    check(GameCmd.VipConfigData, { winAddition: 0.05, checkinAddition: 0.1, charityAddition: 0.15 });
    check(GameCmd.VipConfigData, { decorations: [{ type: 3, code: 30 }] });
    check(GameCmd.PropStoreData, { recharge: [{ code: 5, type: 10, rechargeType: 2 }, { code: 6 }] });
    check(BonusCmd.ComeBackGiftInfo, { multi: 1.5 });
    check(HallCmd.GetFirstRechargeGiftDataResult, { recharge: [{ code: 1 }, { code: 2 }] });
    check(HallCmd.GetMonthCardPrivilegeInfoResult, { roundAddition: 1.2, discountMonthCards: { day: 30 } });
    check(HallCmd.HallLoginResult, { currentPlayMode: { playMode: { code: 4 } } });
    check(StoreCmd.GetStoreInfoResult, { data: [Uint8Array.of(8, 1)], rechargeInfo: [{ hasBought: true }] });
    check(RoomCmd.SeatData, { buHuaList: [61, 68] });
    check(RoomCmd.TingData, { tingCard: [{ ting_Card: 100001 }] });
    check(RoomCmd.PushChongChuJiangHuInfo, { leftTime: 14.5, extraAward: { count: 3 }, lose: { count: 2 } });
  });
});
