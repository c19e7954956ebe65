namespace Yunfan.Art;

public enum Hair { Short, Swept, Parted, Blunt, Curly, Slick, Fluffy, Bald }
public enum Back { None, Long, Bob, Pony, Twin, Bun, Wild, Braid }
public enum Hat { None, Captain, Chef, Builder, Top, Witch, Beret, Band, Hood, Crown, Goggles, Ears, Flower, Straw, Bandana, Phones, Knight, Halo }
public enum Face { Calm, Happy, Fierce, Shy, Wink }
public enum Extra { None, Glasses, Beard, Moustache, Patch, Scar, Freckles }
public enum Dress { Coat, Robe, Armor, Apron, Suit, Tunic, Gown }

/// <summary>All that makes a hero recognisable. Heads, busts and whole figures are drawn from it.</summary>
public record Look(string Name, Hair Hair, Back Back, SKColor HairColor, SKColor Cloth, Dress Dress, Hat Hat = Hat.None,
    Face Face = Face.Calm, Extra Extra = Extra.None, string Weapon = "sword", int Skin = 1, SKColor? Eyes = null);

/// <summary>How the pieces of a figure are turned, in degrees, and how far it is lifted.</summary>
public record struct Pose(float Head = 0, float Body = 0, float ArmFront = 0, float ArmBack = 0, float LegFront = 0, float LegBack = 0,
    float Lift = 0);

public static partial class Heroes
{
    static readonly SKColor[] Skins = [Rgb(0xFFE3CC), Rgb(0xFFD8B8), Rgb(0xF3BC90), Rgb(0xC98757), Rgb(0xFFEBDD)];
    static readonly SKColor Black = Rgb(0x3A3550), Brown = Rgb(0x8C5A3C), Blond = Rgb(0xFFD166), Red = Rgb(0xE8623F), Silver = Rgb(0xD6DDEE),
        Blue = Rgb(0x4E8DF0), Pink = Rgb(0xFF8FB8), Green = Rgb(0x4FBF87), Purple = Rgb(0x9B6FE0), Gold2 = Rgb(0xFFC443), Navy2 = Rgb(0x3E5AA8),
            Wine = Rgb(0xB8434F);

    public static readonly Look[] All =
    [
        new("洛船长", Hair.Swept, Back.None, Silver, Navy2, Dress.Coat, Hat.Captain, Face.Calm, Extra.Beard, "sword"),
        new("小满", Hair.Blunt, Back.Twin, Pink, Rgb(0xFF9A5C), Dress.Apron, Hat.Chef, Face.Happy, Weapon: "bread"),
        new("铁叔", Hair.Short, Back.None, Black, Rgb(0xF2B03A), Dress.Apron, Hat.Builder, Face.Happy, Extra.Beard, "hammer", 2),
        new("星纱", Hair.Parted, Back.Long, Purple, Rgb(0x6A55C8), Dress.Robe, Hat.Witch, Face.Calm, Weapon: "staff", Eyes: Violet),
        new("凌风", Hair.Fluffy, Back.None, Silver, Green, Dress.Tunic, Hat.Band, Face.Fierce, Weapon: "bow"),
        new("白鹭", Hair.Parted, Back.Long, Silver, White, Dress.Gown, Hat.Halo, Face.Shy, Weapon: "staff", Skin: 4, Eyes: Sky),
        new("赤炎", Hair.Fluffy, Back.Wild, Red, Wine, Dress.Armor, Hat.None, Face.Fierce, Extra.Scar, "sword", Eyes: Amber),
        new("书翁", Hair.Slick, Back.None, Silver, Rgb(0x4E8C8A), Dress.Robe, Hat.Beret, Face.Calm, Extra.Beard, "book"),
        new("可可", Hair.Curly, Back.Bun, Brown, Rgb(0xE86A8A), Dress.Apron, Hat.Flower, Face.Wink, Extra.Freckles, "coffee", 3),
        new("云雀", Hair.Blunt, Back.Bob, Blue, Rgb(0xF26B5E), Dress.Coat, Hat.Phones, Face.Happy, Weapon: "horn"),
        new("机灵", Hair.Fluffy, Back.None, Blond, Rgb(0x4FA6D8), Dress.Tunic, Hat.Goggles, Face.Happy, Weapon: "wrench"),
        new("霍爵士", Hair.Slick, Back.None, Black, Rgb(0x55496E), Dress.Suit, Hat.Top, Face.Calm, Extra.Moustache, "briefcase"),
        new("青禾", Hair.Parted, Back.Braid, Rgb(0xB5713C), Leaf, Dress.Tunic, Hat.Straw, Face.Happy, Extra.Freckles, "leaf"),
        new("黑牙", Hair.Short, Back.None, Black, Wine, Dress.Coat, Hat.Bandana, Face.Fierce, Extra.Patch, "axe", 2),
        new("银铠", Hair.Short, Back.None, Blond, Sky, Dress.Armor, Hat.Knight, Face.Calm, Weapon: "shield"),
        new("玉公主", Hair.Parted, Back.Long, Black, Pink, Dress.Gown, Hat.Crown, Face.Shy, Weapon: "flower", Skin: 4),
        new("喵侠", Hair.Blunt, Back.Bob, Rgb(0xFFB057), Rgb(0x3D4A72), Dress.Tunic, Hat.Ears, Face.Wink, Weapon: "dice", Eyes: Leaf),
        new("影客", Hair.Swept, Back.None, Purple, Rgb(0x3F3A63), Dress.Robe, Hat.Hood, Face.Fierce, Weapon: "sword", Eyes: Coral),
        new("海蓝", Hair.Fluffy, Back.Long, Rgb(0x39B8C9), Rgb(0x2F83C6), Dress.Gown, Hat.None, Face.Happy, Weapon: "shell", Eyes: Rgb(0x2FB6B0)),
        new("金算子", Hair.Slick, Back.None, Brown, Gold2, Dress.Suit, Hat.None, Face.Happy, Extra.Glasses, "coins"),
        new("药婆婆", Hair.Parted, Back.Bun, Silver, Rgb(0x8A6BC4), Dress.Robe, Hat.None, Face.Happy, Extra.Glasses, "potion"),
        new("沙罗", Hair.Curly, Back.Wild, Black, Rgb(0xE58A33), Dress.Tunic, Hat.Band, Face.Calm, Weapon: "lantern", Skin: 3),
        new("炮手阿邦", Hair.Bald, Back.None, Brown, Rgb(0x5F7FA8), Dress.Apron, Hat.Goggles, Face.Fierce, Extra.Moustache, "bomb", 2),
        new("月见", Hair.Blunt, Back.Long, Rgb(0x5B6FD8), Rgb(0x2F3A78), Dress.Robe, Hat.Flower, Face.Shy, Weapon: "feather", Skin: 4, Eyes: Gold2),
        new("熊力士", Hair.Short, Back.Wild, Brown, Coral, Dress.Armor, Hat.Ears, Face.Fierce, Extra.Beard, "meat", 2),
        new("学士林", Hair.Parted, Back.None, Black, Navy2, Dress.Suit, Hat.None, Face.Calm, Extra.Glasses, "scroll"),
        new("雪球", Hair.Fluffy, Back.Twin, White, Rgb(0x7CC8F0), Dress.Coat, Hat.Ears, Face.Happy, Weapon: "crystal", Skin: 4, Eyes: Sky),
        new("花火", Hair.Swept, Back.Twin, Red, Rgb(0xFFB52E), Dress.Tunic, Hat.Goggles, Face.Wink, Weapon: "flame", Eyes: Coral),
        new("木灵", Hair.Curly, Back.Long, Green, Rgb(0x8A6A3F), Dress.Gown, Hat.Flower, Face.Calm, Weapon: "leaf", Eyes: Leaf),
        new("龙将军", Hair.Slick, Back.Pony, Black, Rgb(0xD13B3B), Dress.Armor, Hat.Crown, Face.Fierce, Extra.Moustache, "flag"),
    ];

    /// <summary>A hero by number; numbers beyond the list get a look of their own, always the same.</summary>
    public static Look ById(int id)
    {
        if (id < All.Length) return All[id];
        SKColor[] hairs = [Black, Brown, Blond, Red, Silver, Blue, Pink, Green, Purple];
        T One<T>(int i) where T : struct, Enum => Enum.GetValues<T>().Pick(id, i);
        return new("", One<Hair>(1), One<Back>(2), hairs.Pick(id, 3), Ranks.Pick(id, 4), One<Dress>(5), One<Hat>(6), One<Face>(7),
            Chance(id, 8) < .6f ? Extra.None : One<Extra>(9), new[] { "sword", "bow", "staff", "shield", "hammer", "book" }.Pick(id, 10), id % 5);
    }
}
