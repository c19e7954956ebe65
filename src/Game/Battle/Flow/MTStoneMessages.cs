using Google.Protobuf;

namespace Yunfan.Game;

/// <summary>Cells, gems and boards as the messages carry them.</summary>
public static class MTStoneMessages
{
    public static CellPos ToCell(this stone_position position) => new(position.X, position.Y);
    public static stone_position ToMessage(this CellPos pos) => new() { X = pos.x, Y = pos.y };

    /// <summary>Invalid when the bytes are no board.</summary>
    public static MTFullStoneDataVo ToBoard(this ByteString bytes)
    {
        var board = new MTFullStoneDataVo();
        board.FullData(bytes);
        return board;
    }
}
