/*
 * Builds the two dialogs that greet a new season: the announcement and, for a player with a place,
 * the award. Each prefab links its label into the dialog's class, which writes the text.
 */
import { MainButton, PopIn, Rays, Shade, Surface, type } from '../../core/ui/kit';
import { frame, Label, link, on, prefab, Sprite } from '../../engine';
import { grantContent } from '../../rewards/claim/grant.layout';
import { SeasonUpdateAwardDialog } from './SeasonUpdateAwardDialog';
import { SeasonUpdateDialog } from './SeasonUpdateDialog';

/**
 * The caption is a default: `onShow` replaces it if the login data holds an ended season, and
 * leaves it otherwise.
 */
export const seasonUpdateDialog = prefab(SeasonUpdateDialog, (view) => (
  <node name="SeasonUpdateDialog">
    <Shade color="#120a08dc" />
    <Rays y={110} scale={1.5} />
    <node name="Content" use={[new PopIn()]}>
      <Sprite frame={frame('season/new')} y={100} />
      <Surface look="glass" y={-150} width={440} height={72}>
        <Label {...type.caption} fontSize={38} string="新赛季已开启" ref={link(view, 'titleLabel')} />
      </Surface>
      <MainButton
        name="NewSeason"
        text="开启新赛季"
        y={-262}
        width={320}
        onPress={on(view, 'clickNewSeason')}
      />
    </node>
  </node>
));

/**
 * `grantContent` gets the view and one extra node, the line with the place. That label has no text
 * until `bindData` writes it.
 */
export const seasonUpdateAwardDialog = prefab(SeasonUpdateAwardDialog, (view) => (
  <node name="SeasonUpdateAwardDialog">
    <Shade color="#120a08dc" />
    {grantContent(
      view,
      <node width={900} height={80}>
        <Surface look="glass" y={12} width={680} height={72}>
          <Label {...type.caption} fontSize={36} color="#ffe08a" ref={link(view, 'rankLabel')} />
        </Surface>
      </node>,
    )}
  </node>
));
