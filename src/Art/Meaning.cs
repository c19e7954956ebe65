namespace Yunfan.Art;

/// <summary>Finds the symbol for what a table row says about itself: "烈焰斩" is a flame, "攻击提升" a sword.</summary>
public static class Meaning
{
    /// <summary>Signs that stand for a symbol; the first that occurs in a text decides, and of two in one place the longer.</summary>
    static readonly (string Signs, string Symbol)[] Words =
    [
        ("暴击|爆击", "burst"), ("治疗|回复|恢复|治愈|回血", "heal"), ("生命|血量|体质|气血", "heart"), ("防御|护盾|守护|格挡|护甲|坚|盾", "shield"), ("攻击|力量|战力|武力|斩|剑|刃", "sword"),
        ("火|焰|燃|炎|灼", "flame"), ("雷|电|闪", "bolt"), ("冰|雪|霜|寒", "snow"), ("风|疾|迅|速度|敏捷", "speed"), ("毒|药", "potion"), ("暗|影|月|夜", "moon"),
        ("光|日|阳|圣", "sun"), ("炸|爆", "bomb"), ("箭|弓|射", "bow"), ("法|魔|咒|灵", "staff"), ("锤|击", "hammer"), ("拳|打", "fist"), ("命中|瞄准|目标", "target"),
        ("闪避|躲", "feather"), ("经验|升级|成长", "up"), ("钻石|金币", "gem"), ("税|赚|财", "coins"), ("建造|建筑|装修", "build"), ("市政|城市|小镇", "city"),
        ("出海|航海|航行|船", "ship"), ("队伍|伙伴", "hero"), ("联盟", "alliance"), ("挑战", "gate"), ("竞技|排位|擂台", "trophy"), ("排行", "rank"),
        ("商店|商城|集市|市场|购买", "shop"), ("任务|委托", "task"), ("邮件|信", "letter"), ("信物", "talisman"), ("拼图", "puzzle"), ("背包|仓库|道具", "bag"),
        ("好友|社交", "friends"), ("聊天", "chat"), ("签到|日历|每日", "calendar"), ("礼包|福利|奖励|活动", "gift"), ("宝箱", "chest"), ("抽|召唤|招募|卡", "card"),
        ("装备|铠", "armor"), ("技能|书|学院|研究|科技", "book"), ("座驾|车库|汽车|赛车", "car"), ("交通", "wheel"), ("贸易|货|订单", "crate"), ("股|投资|走势", "chart"),
        ("占卜|预言|星象", "orb"), ("骰|大富翁", "dice"), ("农|种植|田", "wheat"), ("树", "leaf"), ("花", "flower"), ("钓鱼|鱼", "fish"), ("头领|首领|怪", "skull"),
        ("地图|探索|世界", "map"), ("岛", "island"), ("时间|加速", "clock"), ("木", "wood"), ("石", "stone"), ("钢|铁", "ingot"), ("矿", "pickaxe"),
        ("幸福|心|魅力|人气", "heart"), ("音乐", "music"), ("设置", "gear"), ("帮助|说明", "help"), ("公告|广播", "horn"), ("称号|荣誉|勋", "medal"), ("爵|王|天梯", "crown"),
        // Names of skills and buffs
        ("追风箭", "bow"), ("森之|藤蔓|晨露", "sapling"), ("潮汐", "harp"), ("劈浪|潮汐之力", "wave"), ("惊涛|漩涡", "storm"), ("博闻|讲义", "book"),
        ("流星|星辉|星辰", "star"), ("百草汤", "noodle"), ("面包|饱腹", "bread"), ("喵喵|一爪|九条命", "paw"), ("铜钱", "coins"), ("铁锤", "hammer"),
        ("赤龙|军旗", "flag"), ("烟花", "firework"), ("一发入魂", "cannon"), ("罗盘", "compass"), ("心明|读星", "eye"), ("扑咬|尖刺", "tooth"),
        ("猛撞|头晕", "burst"), ("喷吐", "potion"), ("铁壳|蟹壳", "crab"), ("铁钳", "shield"), ("幽冥|幽灵|骷髅", "skull"), ("号角", "horn"), ("地动", "stone"),
        ("斗志", "sword"), ("沉默", "mute"), ("援护", "helmet"), ("迷雾", "fog"), ("发条", "gear"),
        ("扳手", "wrench"), ("浪花护体", "shield"), ("先发", "bolt"), ("会心", "target"), ("汲取", "heal"), ("并肩", "friends"),
        // Names of talents
        ("磨刀石", "whetstone"), ("厚棉袄", "cloak"), ("叶哨", "leaf"), ("水枪", "drop"), ("放大镜", "search"), ("爆竹", "firework"), ("老船歌", "music"),
        ("盐味饼干", "bread"), ("双节棍", "staff"), ("软甲", "armor"), ("耳塞", "mute"), ("鹰眼", "eye"), ("铁拳", "fist"), ("灵感", "bulb"),
        ("战鼓", "drum"), ("鲸骨盾", "shield"), ("风暴之眼", "storm"), ("潮汐护符", "talisman"), ("海神之怒", "wave"),
    ];

    public static string? Find(string about)
    {
        var found = from word in Words
                    from sign in word.Signs.Split('|')
                    let at = about.IndexOf(sign, StringComparison.Ordinal)
                    where at >= 0
                    orderby at, sign.Length descending
                    select word.Symbol;
        return found.FirstOrDefault();
    }

    /// <summary>The symbol for a text; without a known word, the one that the number gives.</summary>
    public static string Symbol(string about, int id) => Find(about) ?? Emblems.Symbols[Math.Abs(id) % Emblems.Symbols.Length];
}
