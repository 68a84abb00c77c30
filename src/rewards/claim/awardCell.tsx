/*
 * Builds the nodes of one reward cell and links its picture, amount, time badge and name to the
 * fields of an `AwardItem`, which can then fill them. `springingCell` builds on it for the reward
 * dialog.
 */
import { fonts, PropCard } from '../../core/ui/kit';
import { ExplainTouchpad } from '../../core/ui/tip/ExplainTouchpad';
import { frame, Label, link, prefab, Sprite } from '../../engine';
import { AwardItem } from './AwardItem';

/** A prop on its card, with its name below; 170 × 190. What lasts for a time shows that in place of its amount. */
export const awardCell = prefab(AwardItem, (item) => {
  // One object in two places: the item keeps it, and the card carries it as a component.
  item.explain = new ExplainTouchpad();
  // The order matters: `showTimeBadge` takes index 0 for a timed prop and index 1 for a permanent
  // one.
  item.timeFrames = [frame('mark/limited'), frame('mark/permanent')];
  return (
    <node name="AwardItem" width={170} height={190}>
      <PropCard
        y={14}
        scale={0.92}
        iconRef={link(item, 'icon')}
        countRef={link(item, 'countLabel')}
        use={[item.explain]}
      />
      <Sprite x={3} y={-40} width={102} height={36} ref={link(item, 'timeBadge')}>
        <Label x={-4} fontFamily={fonts.title} fontSize={22} color="#ffffff" ref={link(item, 'timeLabel')} />
      </Sprite>
      <Label
        y={-82}
        width={164}
        fit="shrink"
        fontFamily={fonts.title}
        fontSize={24}
        color="#fff1c4"
        outline={{ color: '#3a1c0c', width: 2.5 }}
        ref={link(item, 'nameLabel')}
      />
    </node>
  );
});
