namespace Yunfan.Game;

/// <summary>A single piece of a stack, as the pages of rising stars lay it out.</summary>
public record PersonStarItemVo
{
    public int index, itemId, star, rank, num;
}
