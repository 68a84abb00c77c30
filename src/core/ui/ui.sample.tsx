/*
 * Opens each shared view with sample data, under the name by which the samples list it. Most
 * entries go through `appContext`, either by asking the UI manager for a view or by triggering an
 * event that a listener turns into something visible. `LongList` instead builds its own node and
 * returns it.
 */
import { Label, link, prefab, ScrollView, vec3 } from '../../engine';
import type { Samples } from '../../gallery/samples';
import { DirectionEnum } from '../enums/DirectionEnum';
import { ListenerEnum } from '../enums/ListenerEnum';
import { UIEnum } from '../enums/UIEnum';
import { EffectTypeEnum } from './effect/EffectManager';
import { Surface, type } from './kit';
import { BaseReuseItem } from './list/BaseReuseItem';
import { BaseReuseList } from './list/BaseReuseList';
import { GameLogicTipData } from './tip/GameLogicTipData';

class Row extends BaseReuseItem<string> {
  label!: Label;

  override bindData(text: string): void {
    super.bindData(text);
    this.label.string = text;
  }
}

/**
 * At 285 by 90 in a cell of 300 by 100, a row leaves gaps of 15 and 10 to its neighbours.
 */
const row = prefab(Row, (item) => (
  <Surface look="row" width={285} height={90}>
    <Label {...type.body} ref={link(item, 'label')} />
  </Surface>
));

function longList() {
  const list = new BaseReuseList<string>();
  list.itemPrefab = row;
  // 900 by 450 holds three cells of 300 across and four and a half of 100 down, a small part of
  // the 1000 entries.
  list.viewSize = { width: 900, height: 450 };
  list.itemSize = { width: 300, height: 100 };
  const node = (
    <ScrollView width={900} height={450} use={[list]}>
      <node nodeRef={link(list, 'content')} />
    </ScrollView>
  );
  // The data comes last, when the tree is built and `link` has given the list its `content`.
  list.initData(Array.from({ length: 1000 }, (_, i) => `第 ${i + 1} 名`));
  return node;
}

/** What all views share. */
export default {
  CommonTip: () => {
    const question = '您的金豆不足，请在大厅获取足够金豆后再进行游戏';
    const answer = () => {};
    appContext.uiMgr.showConfirmCancelTip('提示', question, answer, answer);
  },
  'CommonTip-retry': () => {
    appContext.uiMgr.showConfirmTip('', '加载Bundle资源失败,请点击确认重试！');
  },
  GameLogicTip: () => {
    // All else keeps its defaults: `isAutoClose` is false, so the question waits for an answer.
    const data = new GameLogicTipData('是否解散牌桌并返回大厅？');
    appContext.uiMgr.showUI(UIEnum.GAME_LOGIC_TIP, (tip) => tip.bindData(data));
  },
  WarningTip: () =>
    appContext.uiMgr.showUI(UIEnum.WARNING_TIP, (tip) =>
      tip.bindData('您的游戏时长已经到达上线，请明日再来~', true),
    ),
  ExplainTip: () =>
    appContext.uiMgr.showUI(UIEnum.EXPLAIN_TIP, (tip) =>
      tip.bindData({ x: 600, y: 300 }, '暴击卡', '使用后，本局胡牌时有机会获得多倍金豆'),
    ),
  // These 23 characters, at 6 a second, keep the toast for about 3.8 seconds instead of the least,
  // 2.
  Toast: () => appContext.uiMgr.showToast('您的金豆不足，请在大厅获取足够金豆后再进行游戏'),
  // The mask clears itself when it starts, in the first frame.
  Mask: () => appContext.uiMgr.waitingCircle?.scheduleOnce(() => appContext.uiMgr.showLoading(600)),
  Marquee: () => {
    appContext.listenerMgr.trigger(
      ListenerEnum.BROADCAST,
      '适度游戏益脑，沉迷游戏伤身，合理安排时间，享受健康生活',
    );
  },
  Beans: () => {
    appContext.listenerMgr.trigger(
      ListenerEnum.PLAY_2D_EFFECT,
      EffectTypeEnum.JIN_DOU_FEI,
      vec3(),
      6,
      [DirectionEnum.NONE],
      [vec3(0, 34)],
      [vec3(-400, 300)],
    );
  },
  LongList: longList,
} satisfies Samples;
