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

    /// <summary>The player's board and his rival's. Where there is only one it is shown as his, whoever owns the battle.</summary>
    public static (ByteString Own, ByteString Other) Boards(this sm_fight_start start)
    {
        var (owner, enemy) = (start.OwnerStoneResult, start.EnemyStoneResult);
        return start.StartFight?.OwnerCharId == UserDataModel.Instance.UID || enemy.IsEmpty ? (owner, enemy) : (enemy, owner);
    }
}
