import { JiaoHuanPaiDisplay } from '../../table/ui/sichuan/JiaoHuanPaiDisplay';

/** As online. Under a name of its own, a script can change it for one edition alone. */
export class GreenJiaoHuanPaiDisplay extends JiaoHuanPaiDisplay {}
