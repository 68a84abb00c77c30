// Bots are named by one word of each list: "快乐的苹果".

const words = (text: string): readonly string[] => text.trim().split(/\s+/);

/** What a bot is like. The most common words stand twice, and are drawn twice as often. */
export const NickNameDataXing = words(`
  不慌不忙 神采奕奕 一本正经 逍遥自在 眉开眼笑 心平气和 喜气洋洋 从容不迫 胸有成竹 兴高采烈
  悠然自得 风度翩翩 大大方方 慢条斯理 津津有味 得意洋洋 和和气气 生龙活虎 满面春风 无忧无虑
  落落大方 气定神闲 全神贯注 足智多谋 眼明手快 不动声色 欢天喜地 一帆风顺 心满意足 自由自在
  红彤彤 金灿灿 绿油油 白花花 黄澄澄 蓝莹莹 黑黝黝 亮晶晶 亮闪闪 明晃晃 红艳艳 红扑扑
  白茫茫 青幽幽 紫莹莹 粉嘟嘟 银闪闪 光灿灿 亮堂堂 绿莹莹 橙色 青色 红色 金色
  银色 蓝色 绿色 紫色 白色 黄色 粉色 灰色 茶色 米色 墨色 杏色
  翡翠色 琥珀色 玫瑰色 天蓝色 快乐 安静 可爱 勇敢 温柔 聪明 机灵 幸运
  大方 沉着 开朗 爽快 悠闲 认真 淡定 活泼 潇洒 厚道 细心 从容
  热情 谦虚 稳重 豪爽 乐观 调皮 害羞 文静 精明 随和 耐心 勤快
  憨厚 优雅 神秘 自在 清爽 香甜 新鲜 饱满 圆润 小巧 结实 得意
  好奇 和气 快乐 安静 可爱 勇敢 温柔 聪明 机灵 幸运 大方 沉着
  开朗 爽快 悠闲 认真 淡定 活泼 潇洒`);

/** What a bot is. */
export const NickNameDataMing = words(`
  苹果 香蕉 西瓜 草莓 葡萄 橘子 桃子 柠檬 石榴 荔枝 菠萝 樱桃
  芒果 枇杷 哈密瓜 猕猴桃 牛肉 羊肉 鸡腿 烤鸭 排骨 火腿 腊肠 红烧肉
  土豆 南瓜 萝卜 白菜 玉米 豆角 蘑菇 花生 黄瓜 茄子 莲藕 冬笋
  西红柿 西兰花`);
