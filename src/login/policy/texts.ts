/*
 * Supplies the long texts of the policy dialogs as plain strings. Each starts as a list of titled
 * sections, which join flattens: the title, its text on the next line, and an empty line before
 * the next section. The privacy policy comes from JSON, the agreement is written out here, and the
 * software list is made from a table.
 */
import privacy from '../../resources/config/privacy.json';

const join = (sections: readonly { title: string; text: string }[]): string =>
  sections.map(({ title, text }) => `${title}\n${text}`).join('\n\n');

/** The server makes its page of the same sections. */
export const privacyPolicy = join(privacy);

/**
 * The age in section five is the one on the age button of the login screen; change both together.
 */
export const userAgreement = join([
  {
    title: '一、服务内容',
    text: '本游戏是一款供休闲娱乐的四人麻将。同桌的可能是其他玩家，也可能是电脑玩家。开始游戏即表示您同意本协议和《隐私协议》。',
  },
  {
    title: '二、账号',
    text: '账号只供您本人使用，不得买卖或出借。游客账号保存在当前设备上，清除设备数据或退出登录后无法找回。您可以随时在“设置”中注销账户。',
  },
  {
    title: '三、金豆、钻石和道具',
    text: '它们只能在游戏内使用，不能兑换现金或实物。每局会收取房间标明的金豆作为门票。购买前请确认价格和内容；已付款的商品会在下次登录时补发。',
  },
  {
    title: '四、游戏规范',
    text: '严禁利用本游戏赌博。不得串通作弊、使用外挂，不得在昵称或聊天中辱骂他人。违反者可能被警告、禁言或封禁账号。',
  },
  {
    title: '五、未成年人',
    text: '本游戏适合年满16周岁的用户。未成年人请在家长的指导下游戏和付费。',
  },
  {
    title: '六、断线',
    text: '对局中断线或超时，系统会代您出牌，输赢照常结算。',
  },
]);

/**
 * Each row holds name, purpose, licence and site, and outsideKits takes them apart by position.
 * All four are strings, so the compiler would not notice two that are swapped.
 */
const kits = [
  ['PixiJS', '绘制界面', 'MIT', 'pixijs.com'],
  ['three.js', '绘制牌桌', 'MIT', 'threejs.org'],
  ['protobuf-ts', '读写网络消息', 'Apache-2.0、BSD-3-Clause', 'github.com/timostamm/protobuf-ts'],
  ['fflate', '压缩网络消息', 'MIT', 'github.com/101arrowz/fflate'],
  ['noble-ed25519、noble-hashes', '检查更新的签名', 'MIT', 'paulmillr.com/noble'],
  ['Noto Sans SC、ZCOOL KuaiLe、Ma Shan Zheng', '字体', 'OFL-1.1', 'fontsource.org'],
  ['Fluent Emoji', '图标和表情', 'MIT', 'github.com/microsoft/fluentui-emoji'],
];

/** Keep it in step with the libraries that the client is built from. */
export const outsideKits = join([
  {
    title: '本游戏使用以下开源软件',
    text: '它们只在您的设备上运行，不申请权限，不收集设备标识，也不向其作者发送任何信息。登录、广告和支付由所在平台提供，适用该平台的隐私政策。',
  },
  ...kits.map(([title, purpose, licence, site]) => ({
    title,
    text: `用途：${purpose}　许可：${licence}\n${site}`,
  })),
]);
