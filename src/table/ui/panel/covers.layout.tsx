/*
 * Builds the two covers that can lie over the table: one while players are sought, one while the
 * server plays for the player. Each function creates the component, stores it on the given panel
 * and lays out its nodes hidden. From then on the panel passes records to the component, and the
 * buttons call its methods.
 */
import { MainButton, SecondButton, Surface, type } from '../../../core/ui/kit';
import { turningTile } from '../../../core/ui/TurningTile';
import { attach, Label, type Node, on, part, Sprite, TouchArea, Widget, whiteFrame } from '../../../engine';
import { MatchingUI } from '../status/MatchingUI';
import { TempLeaveUI } from '../status/TempLeaveUI';
import { ABOVE_HAND, atEdge } from './edge';
import type { GamePanel } from './GamePanel';

/** While the server looks for players. */
export function matching(panel: Pick<GamePanel, 'matchingUI'>): Node {
  return part(MatchingUI, (cover) => {
    // The panel reaches the cover through this field alone. Left null, it would be skipped without
    // an error and the search would never show.
    panel.matchingUI = cover;
    return (
      <node name="Matching" active={false}>
        <Surface look="plaque" y={36} width={430} height={290}>
          <node y={74} scale={0.9}>
            {turningTile()}
          </node>
          <Label {...type.head} color="#fff4dc" y={-8} string="正在寻找牌友…" />
          <SecondButton name="CancelMatching" text="取消匹配" y={-82} onPress={on(cover, 'clickCancel')} />
        </Surface>
      </node>
    );
  });
}

/** While the server plays for the player: the own tiles are dimmed and cannot be touched. */
export function autoPlay(panel: Pick<GamePanel, 'tempLeaveUI'>): Node {
  return part(TempLeaveUI, (cover) => {
    panel.tempLeaveUI = cover;
    // The dark strip spans the full width at the bottom, 165 high, and its TouchArea keeps touches
    // from the tiles below. The button comes after the strip, so it lies on top. It is 92 high and
    // centred 46 above ABOVE_HAND, which puts its lower edge exactly on that line.
    return (
      <node name="AutoPlay" active={false}>
        <Sprite
          frame={whiteFrame}
          color="#120a0880"
          height={165}
          use={[attach(Widget, { left: 0, right: 0, bottom: 0 }), attach(TouchArea)]}
        />
        {/* On the cloth's writing, which the corner repeats: beside it lie tiles. */}
        <Surface look="plaque" x={516} y={-203} width={250} height={66}>
          <Label
            {...type.small}
            lineHeight={25}
            y={2}
            string="注:系统笨笨的只会自动出牌哦~"
            width={200}
            fit="wrap"
          />
        </Surface>
        <MainButton
          isUrgent
          name="CancelAutoPlay"
          text="取消托管"
          icon="status/robot"
          y={ABOVE_HAND + 46}
          width={250}
          height={92}
          use={atEdge({ right: 16 })}
          onPress={on(cover, 'clickCancelTempLeave')}
        />
      </node>
    );
  });
}
