using System.Numerics;

namespace Yunfan.Game;

public record struct Vector3Int(int x, int y, int z)
{
    public static implicit operator Vector3(Vector3Int a) => new(a.x, a.y, a.z);
}
