/*
 * Assembles the hall's view around one HallPanel. The groups of buttons come from sibling layouts,
 * which wire presses and node references to that panel, and most of them are wrapped in
 * `entrance.part` with an offset and, for some, a delay. HallPanel plays the two clips by the
 * names HallIn and HallOut, so the keys given here must match its calls.
 */
import { ClearOfMenu } from '../../core/ui/widget/ClearOfMenu';
import { atRight } from '../../core/ui/widget/rightEdge';
import { Animation, attach, host, Layout, link, prefab, Widget } from '../../engine';
import { playerAssetsBar } from '../../shop/purse/playerAssetsBar';
import { clickEffect } from '../motion/clickEffect';
import { Entrance } from '../motion/Entrance';
import { drawer } from '../navigation/drawer.layout';
import { gameIcon } from '../navigation/gameIcon.layout';
import { playerCorner } from '../player/playerCorner.layout';
import { menu, offers, system } from './entries.layout';
import { HallBtnWidget } from './HallBtnWidget';
import { HallPanel } from './HallPanel';
import { modeCards, otherWays, quickStart } from './ways.layout';

/** The player above, the ways to a table in the middle, all else around them. */
export const hallPanel = prefab(HallPanel, (panel) => {
  const entrance = new Entrance();
  // Gets its two anchors through `link`: `offers` hands over the left one and `menu` the one at
  // the bottom.
  const edges = new HallBtnWidget();
  // Built ahead of the tree because the same result is used twice, as a child of the view and as
  // the argument of `drawer`; a second call would make other nodes.
  const modes = modeCards(panel, entrance);
  return (
    <Animation
      name="HallPanel"
      clips={{ HallIn: entrance.in, HallOut: entrance.out }}
      ref={link(panel, 'animation')}
      use={[edges]}
    >
      {entrance.part(
        { y: 120 },
        playerCorner(panel),
        <Layout
          name="Header"
          height={72}
          spacing={host.menu ? 4 : 16}
          use={[...atRight({ top: 12, right: 24 }), new ClearOfMenu()]}
        >
          {playerAssetsBar()}
          {system(panel)}
        </Layout>,
      )}
      {entrance.part({ x: -220, after: 0.05 }, offers(panel, link(edges, 'leftButtonWidget')))}
      {modes}
      {entrance.part({ x: 220, after: 0.05 }, otherWays(panel))}
      {entrance.part({ y: -170, after: 0.1 }, menu(panel, link(edges, 'menuWidget')), quickStart(panel))}
      {gameIcon('hall', { x: -270, use: [attach(Widget, { bottom: 50 })] })}
      {gameIcon('hall_big', { x: -310, use: [attach(Widget, { top: 16 })] })}
      {drawer(modes)}
      {clickEffect()}
    </Animation>
  );
});
