/*
 * Checks how logins, room choices and invitations move the player between gate, hall and table.
 * The helpers encode a server result, hand it to the network set up by startNetwork and step one
 * frame, so that the handlers react as they would to a real packet. Scene loads are mocked and
 * stay pending until a test ends them by hand, which lets it look at the state in between. The
 * outcome is read from recorded loads, views and toasts, and from the data containers and local
 * storage.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { BaseConfigContainer } from '../core/config/BaseConfigContainer';
import { recallLogin } from '../core/data/session';
import { DataEnum } from '../core/enums/DataEnum';
import { LocalStorageEnum } from '../core/enums/LocalStorageEnum';
import { LoginDataKey } from '../core/enums/LoginDataKey';
import { SceneEnum } from '../core/enums/SceneEnum';
import { UIEnum } from '../core/enums/UIEnum';
import { LoadStatics } from '../core/LoadStatics';
import { onContainedError, type Prefab, scenes } from '../engine';
import { settled } from '../engine/headless';
import { LoadPanel } from '../login/LoadPanel';
import { CmdType } from './CmdType';
import { LoginCmdType } from './LoginCmdType';
import { GateCmd, HallCmd, RoomCmd } from './messages';
import { ServerType } from './ServerType';
import { startNetwork } from './testing';

/**
 * Replaced before each test; the helpers below look it up when called and so work on the current
 * one.
 */
let net: ReturnType<typeof startNetwork>;
const failures = vi.fn();
beforeEach(() => {
  net = startNetwork();
  vi.mocked(net.app.configHelper.getUIConfig).mockReturnValue({ bundle: 'b', url: 'u/', name: 'n' } as never);
  // Preloading succeeds without real assets, but its followers still run only after a promise has
  // resolved, hence the waits in some tests.
  vi.mocked(net.app.loaderMgr.preloadScene).mockResolvedValue(undefined);
  vi.mocked(net.app.bundleMgr.loadBundleRes).mockResolvedValue({} as Prefab);
  // mockClear returns the mock itself, so this empties the record and registers it in one go.
  onContainedError(failures.mockClear());
  // Neither hall nor table: login results may open a scene from here, while an invitation has to
  // wait.
  scenes.current = SceneEnum.START;
});

const read = (key: string) => net.app.dataRep.getContainer(key)?.read();
const OK = { code: 0 };

/** The scene loads that were asked for, to be ended by hand. */
const loads = () =>
  vi.mocked(net.app.loaderMgr.loadScene).mock.calls.map(([name, , done]) => ({
    name,
    // The scene is switched before the callback runs, because code started from there may look at
    // scenes.current. The list is rebuilt from the recorded calls each time, so an index means the
    // order in which loads were asked for.
    end() {
      scenes.current = name;
      done?.();
    },
  }));
const shown = () => vi.mocked(net.app.uiMgr.showUI).mock.calls.map(([name]) => name);
const toasts = () => vi.mocked(net.app.uiMgr.showToast).mock.calls.map(([text]) => text);

/**
 * Fields given by the caller come last and override the defaults, so a refusal is made by passing
 * another result.
 */
function enterGate(fields: Parameters<typeof GateCmd.GateLoginResult.create>[0]) {
  const result = GateCmd.GateLoginResult.create({ result: OK, username: 'li', serverTag: 'A', ...fields });
  net.receive({ type: LoginCmdType.GATE_LOGIN_RESULT, content: GateCmd.GateLoginResult.toBinary(result) });
  net.step();
}

function enterHall(fields: Parameters<typeof HallCmd.HallLoginResult.create>[0] = {}) {
  const result = HallCmd.HallLoginResult.create({ result: OK, user: { roundCount: 3 }, ...fields });
  net.receive({ type: LoginCmdType.HALL_LOGIN_RESULT, content: HallCmd.HallLoginResult.toBinary(result) });
  net.step();
}

function enterRoom(fields: Parameters<typeof RoomCmd.RoomLoginResult.create>[0] = {}) {
  const result = RoomCmd.RoomLoginResult.create({ result: OK, ...fields });
  net.receive({ type: LoginCmdType.ROOM_LOGIN_RESULT, content: RoomCmd.RoomLoginResult.toBinary(result) });
  net.step();
}

/**
 * Unlike the login helpers this one fills in no result; the caller must pass OK for the choice to
 * count as accepted.
 */
function chooseRoom(fields: Parameters<typeof HallCmd.ChooseRoomResult.create>[0]) {
  const result = HallCmd.ChooseRoomResult.create(fields);
  net.receive({ type: CmdType.CHOOSE_ROOM_RESULT, content: HallCmd.ChooseRoomResult.toBinary(result) });
  net.step();
}

describe('the gate', () => {
  it('says where to go next', () => {
    enterGate({ targetServerInfo: { type: ServerType.Hall, url: 'ws://hall' } });
    enterGate({ targetServerInfo: { type: ServerType.Room, url: 'ws://room' } });
    // The gate's own address must end up under neither key: both still hold the earlier values
    // below.
    enterGate({ targetServerInfo: { type: ServerType.Gate, url: 'ws://gate' } });
    expect(read(LoginDataKey.HALL_WEB_SOCKET_URL)).toBe('ws://hall');
    expect(read(LoginDataKey.ROOM_WEB_SOCKET_URL)).toBe('ws://room');
  });

  it('changes the configuration only with the tag', () => {
    const { configHelper, configMgr } = net.app;
    // Stands for a finished load: from then on getConfig answers with the tag that was current
    // when loading was called. The second A therefore meets a configuration that already bears its
    // tag.
    const load = vi.mocked(configHelper.loadGameConfig).mockImplementation(() => {
      vi.mocked(configMgr.getConfig).mockReturnValue({ userTag: LoadStatics.userTag } as BaseConfigContainer);
    });
    // The counts are running totals: the first A loads once, the second adds nothing, and B brings
    // the total to 2.
    const reloads = ['A', 'A', 'B'].map((serverTag) => {
      enterGate({ serverTag });
      return load.mock.calls.length;
    });
    expect(reloads).toEqual([1, 1, 2]);
    expect(LoadStatics.userTag).toBe('B');
  });

  // The lead is in milliseconds relative to the present login. Only a record of the same player
  // with an earlier renewal may be replaced; in the other rows the token stored by the other page
  // has to survive.
  it.each([
    ['an earlier login', 'li', -1, 'mine'],
    ['a later login', 'li', 1, 'theirs'],
    ['a login that has yet to come here', 'li', undefined, 'theirs'],
    ['another player', 'wang', -1, 'theirs'],
  ])('renews the token, where another page has stored that of %s', (_, username, lead, kept) => {
    enterGate({ token: 'old' });
    recallLogin();
    // An undefined lead stays undefined, and JSON.stringify then leaves the key out, so the stored
    // record has no renewal time at all. A lead of 0 would also pass through unchanged instead of
    // meaning now.
    const renewed = lead && net.host.now() + lead;
    // Overwrites what the first login stored, as another page sharing the storage would do, before
    // the second login arrives.
    net.app.sdk.setStorageSync(
      LocalStorageEnum.LOGIN_INFO,
      JSON.stringify({ username, token: 'theirs', renewed }),
    );
    enterGate({ token: 'mine' });
    expect(JSON.parse(String(net.stored(LocalStorageEnum.LOGIN_INFO))).token).toBe(kept);
  });

  it('makes the client forget a login that it refuses', () => {
    enterGate({ token: 'old' });
    enterGate({ result: { code: 400 } });
    // In memory the login becomes an empty record, while in local storage the entry itself is
    // gone.
    expect(read(LoginDataKey.LOGIN_INFO)).toEqual({});
    expect(net.stored(LocalStorageEnum.LOGIN_INFO)).toBeUndefined();
  });
});

describe('the hall', () => {
  // Stands for a panel that is staying open, and so runs the given action at once.
  const whenStaying = (run: () => void) => run();

  it('opens once the loading bar has run, and with what happened meanwhile', () => {
    // While this is set, isSceneChanging holds the login result back, so no load may be asked for
    // yet.
    LoadPanel.isLoading = true;
    const extra = HallCmd.HallLoginExtraData.create({ gameTrusteeshipWinLoseMessage: '您赢了' });
    enterHall({ extraData: HallCmd.HallLoginExtraData.toBinary(extra) });
    expect(loads()).toEqual([]);
    LoadPanel.isLoading = false;
    net.step();
    net.step();
    // Two frames have passed since the bar ended, yet there is one load: the held result is
    // handled once and not again.
    expect(loads().map(({ name }) => name)).toEqual([SceneEnum.HALL]);
    // By default the mocked showUI never calls its bind callback. This has to be in place before
    // the load ends, since the message about the finished game is shown from within that callback.
    vi.mocked(net.app.uiMgr.showUI).mockImplementation((_, bind) => bind?.({ whenStaying } as never));
    loads()[0].end();
    expect(shown()).toEqual([UIEnum.HALL_PANEL]);
    expect(vi.mocked(net.app.uiMgr.showConfirmTip).mock.calls[0].slice(0, 2)).toEqual(['提示', '您赢了']);

    // A second login without extra data opens the hall again, even from the hall, but must not
    // repeat the old message.
    enterHall();
    loads()[1].end();
    expect(shown()).toEqual([UIEnum.HALL_PANEL, UIEnum.HALL_PANEL]);
    expect(net.app.uiMgr.showConfirmTip).toHaveBeenCalledTimes(1);
  });

  // The room login arrives while the hall is loading and has to wait for it. Once the first load
  // ends, the next frame starts the second, whose own five seconds begin there. After 4 of them
  // the flag still stands, and after 5 it falls, although that load never reported back.
  it('holds other moves back for the time of its own load, and for five seconds at most', () => {
    enterHall();
    enterRoom();
    net.step(2);
    expect(loads()).toHaveLength(1);
    loads()[0].end();
    net.step();
    expect(loads()).toHaveLength(2);
    net.step(4);
    // More than five seconds after the first load began; the second is still on its way.
    expect(LoadStatics.isLoadingScene).toBe(true);
    net.step(1);
    expect(LoadStatics.isLoadingScene).toBe(false);
  });

  // The last column lists the scenes loaded in the end. An accepted room choice leaves the hall
  // out altogether, whereas a refusal or silence falls back to it.
  it.each([
    ['answers in time', { result: OK, roomId: 3001 }, []],
    ['refuses', { result: { code: 400 } }, [SceneEnum.HALL]],
    ['is silent', null, [SceneEnum.HALL]],
  ])('is left out for a newcomer; when the server %s', (_name, answer, expected) => {
    vi.mocked(net.app.configMgr.getRemoteGameConfigData).mockReturnValue({
      newComerGiftSwitch: false,
    } as never);
    enterGate({ activeLabel: -2 });
    enterHall({ user: { roundCount: 0 } });
    expect(loads()).toEqual([]);
    if (answer) chooseRoom(answer);
    // Sixty frames of 0.1 add up to six seconds, enough for the wait to run out in the silent
    // case. In the answered case the same time shows that no late fallback to the hall follows.
    for (let i = 0; i < 60; i++) net.step(0.1);
    expect(loads().map(({ name }) => name)).toEqual(expected);
  });
});

describe('a room', () => {
  it('opens the table, unless it is open', () => {
    // Ending the load copies this name into scenes.current, so the second login below finds the
    // player at the table.
    vi.mocked(net.app.configHelper.getPlayEnterRoom).mockReturnValue(SceneEnum.ROOM);
    enterRoom({
      room: { roomId: 3002, data: RoomCmd.RoomData.toBinary(RoomCmd.RoomData.create({ maxFan: 8 })) },
    });
    expect(read(DataEnum.ROOM_CONFIG_DATA)).toMatchObject({ maxFan: 8 });
    loads()[0].end();
    expect(shown()).toEqual([UIEnum.GAME_PANEL]);
    enterRoom({ result: { code: 400, msg: '房间已满' } });
    // At an open table a refused login is passed over: no second load and no toast, unlike the
    // refusal in the next test.
    expect([loads().length, toasts()]).toEqual([1, []]);
  });

  it('that refuses says why', () => {
    enterRoom({ result: { code: 400, msg: '房间已满' } });
    expect([loads().length, toasts()]).toEqual([0, ['房间已满']]);
  });

  // Each choice tests one rule. Room 3002 with an address is stored; 2000, a friend's room,
  // replaces the address but not the remembered number; 3003 has an empty address and changes
  // neither. All three still start a room login.
  it('is remembered with its address, a friend’s room without', async () => {
    chooseRoom({ result: OK, roomId: 3002, roomServer: { url: 'ws://one' } });
    chooseRoom({ result: OK, roomId: 2000, roomServer: { url: 'ws://two' } });
    chooseRoom({ result: OK, roomId: 3003, roomServer: { url: '' } });
    await settled();
    expect(net.app.loginManager.startRoomLogin).toHaveBeenCalledTimes(3);
    expect(read(LoginDataKey.ROOM_WEB_SOCKET_URL)).toBe('ws://two');
    expect(net.stored(LocalStorageEnum.LAST_ENTER_ROOM_ID)).toBe(3002);
  });

  // The columns are the player's money, the relief payments left and the views expected. With a
  // lower limit of 500, 100 is too little and 900 is enough, so only the first row has both the
  // need and a payment left.
  it.each([
    ['offers relief to players too poor for any', 100, 2, [UIEnum.BENEFIT_DIALOG]],
    ['sends others elsewhere', 900, 2, []],
    ['has no relief left', 100, 0, []],
  ])('%s', (_name, money, leftCount, views) => {
    const write = (key: string, value: object) =>
      net.app.dataRep.getContainer(key)?.write(value, net.host.now());
    write(DataEnum.USER, { money });
    write(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO, { leftCount });
    // The mode's data travels as bytes inside the result, so it is encoded on its own first. It
    // must arrive before the refusal, since the lower limit is known from it alone.
    const data = HallCmd.ClassicModeData.toBinary(
      HallCmd.ClassicModeData.create({ roomInfo: [{ roomId: 3001, lowerLimit: 500 }] }),
    );
    const content = HallCmd.ChoosePlayModeResult.toBinary(
      HallCmd.ChoosePlayModeResult.create({ result: OK, playMode: { code: 3, data } }),
    );
    net.receive({ type: CmdType.CHOOSE_PLAY_MODE_RESULT, content });
    net.step();
    // The refused room 3002 is not in the list above; what counts is whether the player can afford
    // any listed room.
    chooseRoom({ result: { code: 10001 }, roomId: 3002 });
    expect(shown()).toEqual(views);
    // Exactly one of the two appears: a toast when there is no dialog, and none when there is.
    expect(toasts().length).toBe(1 - views.length);
  });

  it('is left through the gate, which forgets the table only when the room agrees', () => {
    // Returns the running total of gate logins and whether the table is still stored. Both answers
    // start a gate login, giving 1 and then 2, but only code 0 clears the table, so the refusal
    // has to be tried first.
    const leave = (code: number) => {
      const content = RoomCmd.LeaveRoomResult.toBinary({ result: { code, msg: '' } });
      net.receive({ type: CmdType.LEAVE_ROOM_RESULT, content });
      net.step();
      return [
        vi.mocked(net.app.loginManager.startGateLogin).mock.calls.length,
        Boolean(read(DataEnum.TABLE)),
      ];
    };
    enterRoom({ table: { tableId: 7 } });
    expect([leave(400), leave(0)]).toEqual([
      [1, true],
      [2, false],
    ]);
  });
});

describe('an invitation', () => {
  // The invitation handler asks for the login flag and the scene together, so both are set here;
  // with just one of them it would go on waiting.
  const at = (place: 'Hall' | 'Room') => {
    Object.assign(net.app.loginManager, { loginHallOk: place === 'Hall', loginRoomOk: place === 'Room' });
    scenes.current = place === 'Hall' ? SceneEnum.HALL : SceneEnum.ROOM;
  };
  const send = vi.fn();
  // The object put in as the waiting circle's background; switching active makes the player seem
  // to wait for another answer.
  const mask = { active: false };

  // Runs after the outer beforeEach, so it changes the fresh network. Timestamp 10 is above the
  // handler's initial 0, which makes the invitation count as new.
  beforeEach(() => {
    send.mockClear();
    Object.assign(net.app.uiMgr, { waitingCircle: { background: mask } });
    net.app.networkManager.send = send;
    at('Hall');
    Object.assign(net.launch, { inviteCode: '123456', timestamp: 10 });
  });

  const answer = (fields: Parameters<typeof HallCmd.GetFriendRoomServerResult.create>[0]) => {
    const result = HallCmd.GetFriendRoomServerResult.create(fields);
    const content = HallCmd.GetFriendRoomServerResult.toBinary(result);
    net.receive({ type: CmdType.GET_FRIEND_ROOM_SERVER_RESULT, content });
    net.step();
    net.step();
  };

  // The same invitation meets three situations in turn. Outside hall and table it is left
  // untouched, without even a preload. In the hall it is taken up, but an active waiting circle
  // stops it before anything is sent, and followAgain must let a later frame try again. Once the
  // circle is gone, one request goes out.
  it('leads from the hall into the friend’s room, once', async () => {
    scenes.current = SceneEnum.START;
    net.step();
    expect(net.app.loaderMgr.preloadScene).not.toHaveBeenCalled();
    scenes.current = SceneEnum.HALL;
    // The player waits for another answer.
    mask.active = true;
    net.step();
    await settled();
    net.step();
    expect(send).not.toHaveBeenCalled();
    mask.active = false;
    net.step();
    net.step();
    // Entering passes through the preload's promises, so the request may come some time after the
    // frames; waitFor repeats the check until it does.
    await vi.waitFor(() => expect(send).toHaveBeenCalledTimes(1));
    // The code is text in the launch data but travels as a number.
    expect(HallCmd.GetFriendRoomServer.fromBinary(send.mock.calls[0][0].content).inviteCode).toBe(123456);
    answer({ result: OK, url: 'ws://friend' });
    expect(read(LoginDataKey.ROOM_WEB_SOCKET_URL)).toBe('ws://friend');
    expect(net.app.loginManager.startRoomLogin).toHaveBeenCalledTimes(1);
    // Success leaves the code in the launch data; it is the timestamp taken by the handler that
    // prevents a second visit.
    expect(net.launch.clearInviteCode).not.toHaveBeenCalled();
  });

  it('is dropped when the room is gone', async () => {
    net.step();
    await vi.waitFor(() => expect(send).toHaveBeenCalledTimes(1));
    // OK without an address means that the room does not exist, so the invitation is given up and
    // no login starts.
    answer({ result: OK });
    expect(net.launch.clearInviteCode).toHaveBeenCalledTimes(1);
    expect(net.app.loginManager.startRoomLogin).not.toHaveBeenCalled();
  });

  it('is refused at a table', () => {
    at('Room');
    net.step();
    // The second frame must add no toast: the handler has taken over timestamp 10, and 10 is not
    // greater than 10.
    net.step();
    expect(toasts()).toEqual(['您当前在房间内,请返回大厅重新点击邀请卡片']);
    expect(net.launch.clearInviteCode).toHaveBeenCalledTimes(1);
  });
});
