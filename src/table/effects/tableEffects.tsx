import { type Component, link, type Node, part, resources } from '../../engine';
import { BeansToWinners } from './BeansToWinners';
import { EffectPrefabPathEnum } from './EffectPrefabPathEnum';
import { EffectSpinePathEnum } from './EffectSpinePathEnum';
import { TableEffectManager } from './TableEffectManager';

/** Whatever may be called in the first turn: it must not come late because it had to be fetched. */
const early = [
  EffectPrefabPathEnum.SPINE_EFFECT,
  EffectPrefabPathEnum.CARD_SHOW_EFFECT,
  EffectPrefabPathEnum.SCORE_EFFECT,
  EffectPrefabPathEnum.SCORE_BACKGROUND_EFFECT,
  EffectSpinePathEnum.PENG,
];

/** The layer of the effects over a table, for the panel that lies there. Amounts show beside its players. */
export function tableEffects(players: readonly Component[] = []): Node {
  resources.loadMany(early, null, null, () => {});
  return part(TableEffectManager, (effects) => {
    const beans = new BeansToWinners();
    beans.effects = effects;
    effects.faces = players.map(({ node }) => node);
    return (
      <node name="Effects" use={[beans]}>
        <node name="Up" y={268} nodeRef={link(effects, 'upSeat')} />
        <node name="Bottom" y={-100} nodeRef={link(effects, 'bottomSeat')} />
        <node name="Left" x={-385} y={110} nodeRef={link(effects, 'leftSeat')} />
        <node name="Right" x={385} y={110} nodeRef={link(effects, 'rightSeat')} />
        <node name="Center" y={100} nodeRef={link(effects, 'centerSeat')} />
      </node>
    );
  });
}
