namespace Yunfan.Art;

/// <summary>
/// Every building is a short plan made of a few parts: plots, storeys, shop fronts, roofs, signs. A plan takes the version
/// (1 to 3), which adds storeys and splendour. The foot of the picture is the plot's front tip.
/// </summary>
public static partial class Buildings
{
    public record Plan(int Id, string Name, int Size, Action<Iso, int> Build);

    static readonly SKColor Terra = Rgb(0xF0744E), Teal = Rgb(0x2FB3A8), Royal = Rgb(0x4C86EA), Plum = Rgb(0xA56AD8), Moss = Rgb(0x6FB04A),
        Rose = Rgb(0xF2708F), Honey = Rgb(0xFFC04A);
    static readonly SKColor Peach = Rgb(0xFFD9BD), Mint = Rgb(0xCFF0DC), Ice = Rgb(0xD5EBFA), Lilac = Rgb(0xE9DCF8), Brick = Rgb(0xDB8A6A),
        Lawn = Rgb(0xA6DB69), Pave = Rgb(0xF1E3C8);
    static readonly SKColor[] Roofs = [Terra, Teal, Royal, Plum, Moss, Rose, Honey], Walls = [Cream, Peach, Mint, Ice, Lilac, Brick, White];

    public static readonly Plan[] All =
    [
        new(201, "市政厅", 4, CityHall),
        new(101, "小屋", 2, (s, v) => House(s, 2, v, Cream, Terra)),
        new(102, "面包房", 2, (s, v) => Shop(s, 2, v, Peach, Terra, "bread", Honey)),
        new(103, "花店", 2, (s, v) => { Shop(s, 2, v, Mint, Moss, "flower", Rose); Garden(s, 2); }),
        new(104, "咖啡馆", 2, (s, v) => Shop(s, 2, v, Cream, Teal, "coffee", Teal, deck: true)),
        new(105, "书店", 2, (s, v) => Shop(s, 2, v, Lilac, Plum, "book", Royal)),
        new(106, "钢铁厂", 4, (s, v) => Works(s, 4, v, Brick, Steel, Amber)),
        new(107, "银行", 3, (s, v) => Temple(s, 3, v, Cream, Royal, "银")),
        new(108, "酒店", 3, (s, v) => Tower(s, 3, 3 + v, Peach, Royal, "宿", Royal)),
        new(109, "商场", 4, Mall),
        new(110, "医院", 3, (s, v) => Tower(s, 3, 1 + v, White, Teal, "医", Coral)),
        new(111, "学院", 3, (s, v) => School(s, v)),
        new(112, "电影院", 3, (s, v) => Tower(s, 3, 1 + v, Lilac, Plum, "影", Rose)),
        new(113, "公寓", 2, (s, v) => Tower(s, 2, 2 + v, Ice, Terra, "", Terra)),
        new(114, "茶楼", 3, (s, v) => Pagoda(s, 3, 1 + v, Coral, Teal)),
        new(115, "观星台", 2, Observatory),
        new(202, "汽车工厂", 4, (s, v) => Works(s, 4, v, Ice, Royal, Coral)),
        new(203, "木工坊", 3, (s, v) => Works(s, 3, v, Wood.Light(.35f), Moss, Honey)),
        new(204, "集市", 3, Market),
        new(205, "港口仓库", 3, Harbour),
        new(206, "车库", 3, (s, v) => Works(s, 3, v, White, Coral, Royal)),
        new(207, "摩天大楼", 2, Skyscraper),
        new(301, "灯塔", 2, Lighthouse),
        new(302, "风车", 2, Windmill),
        new(303, "喷泉", 2, Fountain),
        new(304, "农田", 3, Farm),
        new(305, "温室", 3, (s, v) => Greenhouse(s, v)),
        new(306, "摩天轮", 4, Wheel),
        new(307, "钟楼", 2, ClockTower),
        new(308, "公园", 3, Park),
        new(309, "英雄纪念碑", 2, Monument),
        new(210, "生命之树", 3, GreatTree),
    ];

    /// <summary>A building by id; an id without a plan gets one from its own seed, always the same.</summary>
    public static Plan ById(int id) => All.FirstOrDefault(p => p.Id == id) ?? new(id, "", 2 + id % 2, (s, v) =>
    {
        var (wall, roof) = (Walls.Pick(id), Roofs.Pick(id, 1));
        switch (id % 4)
        {
            case 0: House(s, 2, v, wall, roof); break;
            case 1: Tower(s, 3, 1 + id / 4 % 3 + v, wall, roof, "", roof); break;
            case 2: Shop(s, 2, v, wall, roof, "", Roofs.Pick(id, 2)); break;
            default: Pagoda(s, 3, v, roof, Roofs.Pick(id, 3)); break;
        }
    });

    public static void Draw(SKCanvas c, int id, int version = 1, float grid = 32)
    {
        var plan = ById(id);
        plan.Build(new Iso(c, grid), version);
    }
}
