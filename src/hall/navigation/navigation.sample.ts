import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { open } from '../../core/ui/views';
import { frame, remote } from '../../engine';
import type { Samples } from '../../gallery/samples';

export default {
  BackHallNavigateDialog() {
    const back_hall = {
      jumpSwitch: true,
      gameList: [{ name: '消消乐', jumpAppId: 'sample', jumpImageUrl: 'https://sample/game.png' }],
    };
    Object.defineProperty(LoadStatics, 'isWechat', { value: true, configurable: true });
    appContext.configHelper.getNavigateData = () => ({ hall: {}, back_hall });
    remote.load = (_url, _kind, done) => done(null, frame('hall/turntable') as never);
    open(UIEnum.BACK_HALL_NAVIGATE_DIALOG);
  },
} satisfies Samples;
