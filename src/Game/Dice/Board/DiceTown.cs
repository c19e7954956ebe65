using System.Numerics;

namespace Yunfan.Game;

/// <summary>The island around a board's path, with its houses and plants. Each city gives it colours and pictures of its own.</summary>
public sealed class DiceTown : Component
{
    const int Margin = 2, Waves = 90, PlantsPerLand = 6;
    const float Pitch = RichManChapterBase.Pitch, HouseWidth = 7.2f, PlantSize = 3.2f, SeaReach = 70;

    public Color shallows, sand, grass, road;
    public Sprite[] houses;

    /// <summary>Whose plants grow here: a land of the sea's chapters, from 0.</summary>
    public int land;

    /// <summary>Plants that hide no square behind them.</summary>
    public Sprite[] flowers;

    public void Build(List<Vector3> path)
    {
        var corner = path.Aggregate(Vector3.Max) + new Vector3(Margin * Pitch, 0, Margin * Pitch);
        LayGround(path, new Vector2(corner.Z, corner.X) * 2);

        var random = new Random(land);
        int built = 0;
        for (int row = 0; row * Pitch <= corner.X * 2 + 1; row++)
            for (int column = 0; column * Pitch <= corner.Z * 2 + 1; column++)
            {
                var place = new Vector3(row * Pitch, 0, column * Pitch) - corner;
                bool IsPath(int ahead) => path.Exists(square => Vector3.Distance(square, place + new Vector3(ahead * Pitch, 0, 0)) < 1);
                var scatter = new Vector3(random.NextSingle() - .5f, 0, random.NextSingle() - .5f);

                if (IsPath(0)) continue;
                if (IsPath(1)) Put(flowers[random.Next(flowers.Length)], place + scatter, PlantSize * 1.4f);
                else if (!IsPath(2) && row % 2 == 0 && (column + row / 2) % 2 == 1) PutHouse(houses[built++ % houses.Length], place);
                else if (random.Next(3) > 0) Put(AnyPlant(random), place + scatter, PlantSize);
            }
    }

    Sprite AnyPlant(Random random) => SpriteManager.GetIslandBeauty(land * PlantsPerLand + 1 + random.Next(PlantsPerLand));

    void LayGround(List<Vector3> path, Vector2 size)
    {
        var (island, tile) = (Sprite.Find("Dice/land"), Sprite.Find("Common/round_16"));
        (Color Tone, float Beyond, float Depth)[] layers =
            [(shallows, 24, 1.6f), (Color.White, 16.5f, 1.6f), (sand, 15, 1.2f), (grass * new Color(190, 200, 190), 9, 1.1f), (grass, 9, .5f)];
        int order = GridPathCtrl.Order - 20;
        foreach (var (tone, beyond, depth) in layers)
            BoardPatch.Lay(Node, island, new(0, -depth, 0), size + new Vector2(beyond), tone, ++order, heading: 90);
        foreach (var square in path) BoardPatch.Lay(Node, tile, square - new Vector3(0, .45f, 0), new(Pitch + .6f), road, order + 1);

        var random = new Random(1);
        for (int i = 0; i < Waves; i++)
        {
            var place = new Vector3(random.NextSingle() * 2 - 1, 0, random.NextSingle() * 2 - 1) * SeaReach;
            BoardPatch.Lay(Node, Sprite.Find("Scenery/wave"), place with { Y = -1.6f }, new(5), Color.White, GridPathCtrl.Order - 20, heading: 90);
        }
    }

    /// <summary>Its picture stands on its front corner. Larger houses are drawn a little smaller than they are.</summary>
    void PutHouse(Sprite house, Vector3 place) => Put(house, place - new Vector3(Pitch / 2, 0, 0), HouseWidth / MathF.Sqrt(house.Size.X * 1.8f));

    void Put(Sprite sprite, Vector3 place, float size)
    {
        var picture = new Node(sprite.Name, BoardPiece.Create(Node, place with { Y = -.45f }, size).Node).Add<SpriteRenderer>();
        (picture.Sprite, picture.RaycastTarget) = (sprite, false);
    }
}
