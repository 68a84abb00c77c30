/*
 * Lays out a button for each card in `roomCards`, with caption, picture, count and red dot. The
 * count labels and dots are collected in arrays of `ChooseRoomPropsButton`, which updates them as
 * the data of the user and of the day arrive.
 */
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { colours, PictureButton, RedDot, Surface, type } from '../../core/ui/kit';
import { frame, Label, Layout, type Node, on, part, Sprite } from '../../engine';
import { ChooseRoomPropsButton, roomCards } from './ChooseRoomPropsButton';

/**
 * Keyed by the codes in `roomCards`, so a card added there without a look here fails to compile.
 */
const looks: Record<(typeof roomCards)[number], [caption: string, picture: string]> = {
  [PropCodeEnum.CRIT_CARD]: ['暴击卡：', 'prop_crit'],
  [PropCodeEnum.SHIELD_CARD]: ['包赔卡：', 'img_bp'],
  [PropCodeEnum.REVIVE_CARD]: ['复活卡：', 'prop_revive'],
  [PropCodeEnum.CHAO_JI_JIA_BEI_KA]: ['超倍卡：', 'prop_super_double'],
};

/**
 * Places in a button are reckoned from its middle: the picture is at -106 + 26 = -80, the caption
 * starts at -54, and the plus is at 106 - 22 = 84.
 */
const WIDTH = 212;

/** The cards that the player takes into a round, and the way to more of them. */
export function roomCardsRow(): Node {
  // Labels are pushed in the order of `roomCards`, which is also that of the counts from
  // `getPropCard`: the third count goes to the third label.
  return part(ChooseRoomPropsButton, (row) => (
    <Layout name="Cards" spacing={10}>
      {roomCards.map((code) => {
        // The code also travels as text with the press, and `clickProps` turns it back into a
        // number.
        const [caption, picture] = looks[code];
        return (
          <PictureButton
            name={`Card${code}`}
            picture={null}
            width={WIDTH}
            height={58}
            onPress={on(row, 'clickProps', String(code))}
          >
            <Surface look="glass" width={WIDTH} height={54} />
            <Sprite frame={frame(picture)} x={-WIDTH / 2 + 26} y={2} width={54} height={54} />
            <Label {...type.light} fontSize={22} x={-WIDTH / 2 + 52} anchorX={0} string={caption} />
            <Label
              {...type.light}
              fontSize={23}
              x={28}
              anchorX={0}
              color={colours.goldLight}
              string="0"
              ref={(label) => row.countLabels.push(label)}
            />
            <Sprite frame={frame('button/plus')} x={WIDTH / 2 - 22} width={36} height={36} />

            <RedDot
              active={false}
              x={WIDTH / 2 - 6}
              y={24}
              scale={0.7}
              nodeRef={(dot) => row.redPoints.push(dot)}
            />
          </PictureButton>
        );
      })}
    </Layout>
  ));
}
