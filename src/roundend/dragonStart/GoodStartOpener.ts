import { DataEnum } from '../../core/enums/DataEnum';
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { ServerTableState } from '../../core/enums/ServerGameState';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { Component, isValid } from '../../engine';
import { ask } from '../../net/ask';

const dragonModes: ReadonlyArray<GameModeEnum | null> = [
  GameModeEnum.XUE_LIU_CHENG_HE,
  GameModeEnum.LIU_GE_HONG_ZHONG,
];

/** A table with red dragons that does not look for players yet waits for the choice of a start: it is offered once. */
export class GoodStartOpener extends Component {
  #hasAsked = false;

  override update(): void {
    if (!waitsForChoice()) this.#hasAsked = false;
    else if (!this.#hasAsked) this.#ask();
  }

  #ask(): void {
    this.#hasAsked = true;
    ask(
      appContext.cmdBuilder.createGetStartWithLaiZiInfo(),
      DataEnum.GET_START_WITH_LAI_ZI_INFO_RESULT,
      () => {
        if (isValid(this) && waitsForChoice()) open(UIEnum.GOOD_START_HONG_ZHONG_DIALOG);
      },
      // Lost with the link, while the table waits on.
      () => {
        this.#hasAsked = false;
      },
    );
  }
}

function waitsForChoice(): boolean {
  const { gameDataHelper } = gameContext;
  return (
    gameDataHelper.getTableState() === ServerTableState.WAITING &&
    dragonModes.includes(gameDataHelper.getPlayMode())
  );
}
