import { DataEnum } from '../../core/enums/DataEnum';
import { DirectionEnum } from '../../core/enums/DirectionEnum';
import { ListenerEnum } from '../../core/enums/ListenerEnum';
import { EffectTypeEnum } from '../../core/ui/effect/EffectManager';
import { StringExtension } from '../../core/util/StringExtension';
import { Component, isValid, type Label, type Node, vec3 } from '../../engine';
import { askUnseen } from '../../net/ask';
import type { HallCmd } from '../../net/messages';
import { openPiggyBank } from '../../rewards/piggyBank/openPiggyBank';

/** Beans of the lucky crit fly from here, a little above the middle of the screen. */
const REWARD = vec3(0, 34);

/** Tells what the piggy bank will give tomorrow, and leads to it. */
export class SettlementPiggyBank extends Component {
  // Linked by the prefab.
  tommorrowLabel!: Label;
  tomorrowTipNode!: Node;

  override onEnable(): void {
    appContext.listenerMgr.add(ListenerEnum.LUCKY_CRIT_EGG_FLY, this, this.#save);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  override start(): void {
    this.#refresh();
  }

  clickPiggyBank(): void {
    openPiggyBank();
  }

  #save(): void {
    const flight = [vec3(), 6, [DirectionEnum.NONE], [REWARD], [this.node.position]];
    appContext.listenerMgr.trigger(ListenerEnum.PLAY_2D_EFFECT, EffectTypeEnum.JIN_DOU_FEI, ...flight);
    this.#refresh();
  }

  #refresh(): void {
    const request = appContext.cmdBuilder.createGetPiggyBankInfo();
    askUnseen<HallCmd.GetPiggyBankInfoResult>(
      request,
      DataEnum.GET_PIGGY_BANK_INFO_RESULT,
      ({ tomorrow }) => {
        if (!isValid(this)) return;
        const beans = tomorrow[0]?.reward?.count ?? 0;
        this.tomorrowTipNode.active = beans > 0;
        this.tommorrowLabel.string = `明日可领${StringExtension.getCnSimpleNumber(beans)}`;
      },
    );
  }
}
