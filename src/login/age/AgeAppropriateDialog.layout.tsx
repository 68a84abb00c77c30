/*
 * Builds the age notice: a large dialog with one scrollable text, whose close button calls
 * `clickCloseButton` of the view.
 */
import { Dialog, type } from '../../core/ui/kit';
import { Label, on, prefab, ScrollView } from '../../engine';
import { AgeAppropriateDialog } from './AgeAppropriateDialog';

/**
 * The paragraphs become a single string with blank lines between them, so one label can wrap them
 * all at the scroll view's width of 1000.
 */
const notice = [
  '1. 本游戏适合年满16周岁的用户。未满16周岁的玩家，请在家长的指导和陪同下游戏。',
  '2. 本游戏是一款四人休闲麻将。玩家轮流摸牌、打牌，通过碰、杠和胡牌取胜，红中可以代替任何一张牌；有人胡牌后其余玩家继续，直到牌摸完为止。规则简单，画面中没有暴力或恐怖内容。',
  '3. 按照国家规定，网络游戏用户须以真实姓名注册。未满18周岁的玩家只可在周五、周六、周日和法定节假日的20时至21时游戏。未满8周岁的玩家不能付费；8周岁以上未满16周岁的玩家，单次付费不超过50元，每月累计不超过200元；16周岁以上未满18周岁的玩家，单次付费不超过100元，每月累计不超过400元。',
  '4. 麻将是流传已久的民间智力游戏，可以锻炼观察、记忆和推算的能力，也能和朋友共度闲暇。金豆和钻石只在游戏内使用，不能兑换现金或实物。请合理安排时间，远离赌博。',
].join('\n\n');

export const ageAppropriateDialog = prefab(AgeAppropriateDialog, (view) => (
  <Dialog name="AgeAppropriateDialog" size="large" title="适龄提示" onClose={on(view, 'clickCloseButton')}>
    <ScrollView y={-18} width={1000} height={500}>
      <Label {...type.body} string={notice} width={1000} fit="wrap" align="left" lineHeight={42} />
    </ScrollView>
  </Dialog>
));
