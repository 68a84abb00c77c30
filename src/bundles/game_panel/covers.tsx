/*
 * Builds two covers that start hidden: one for the search for players, one for the time the server
 * plays. Each hands its component to the panel while it is built, so the panel can reach it before
 * it has been shown.
 */
import { MainButton, SecondButton, Surface, type } from '../../core/ui/kit';
import { turningTile } from '../../core/ui/TurningTile';
import { attach, Label, type Node, on, part, Sprite, TouchArea, Widget, whiteFrame } from '../../engine';
import type { GamePanel } from '../../table/ui/GamePanel';
import { MatchingUI } from '../../table/ui/status/MatchingUI';
import { TempLeaveUI } from '../../table/ui/status/TempLeaveUI';

/** While the server looks for players. */
export function matching(panel: GamePanel): Node {
  return part(MatchingUI, (cover) => {
    panel.matchingUI = cover;
    return (
      <node name="Matching" active={false}>
        <Surface look="glass" y={20} width={420} height={230}>
          {turningTile()}
          <Label {...type.head} color="#fff4dc" y={30} string="正在寻找牌友…" />
          <SecondButton name="CancelMatching" text="取消匹配" y={-60} onPress={on(cover, 'clickCancel')} />
        </Surface>
      </node>
    );
  });
}

/** While the server plays for the player: over the own tiles, which cannot be touched meanwhile. */
export function autoPlay(panel: GamePanel): Node {
  // The dark strip spans y -375 to -195 and the full width, and its TouchArea takes the touches
  // meant for the tiles. The cancel button comes after it, so that it lies on top and can be
  // pressed.
  return part(TempLeaveUI, (cover) => {
    panel.tempLeaveUI = cover;
    return (
      <node name="AutoPlay" active={false}>
        <Sprite
          frame={whiteFrame}
          color="#120a08a8"
          y={-285}
          height={180}
          use={[attach(Widget, { left: 0, right: 0 }), attach(TouchArea)]}
        />
        <MainButton
          name="CancelAutoPlay"
          text="取消托管"
          y={-270}
          onPress={on(cover, 'clickCancelTempLeave')}
        />
        <Label {...type.light} fontSize={20} y={-345} string="注:系统笨笨的只会自动出牌哦~" />
      </node>
    );
  });
}
