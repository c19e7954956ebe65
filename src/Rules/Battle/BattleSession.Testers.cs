namespace Yunfan.Rules;

// What testers may do to a running battle.
public sealed partial class BattleSession
{
    /// <summary>Ends the battle as if the losing side had fallen.</summary>
    public sm_fight_opr Decide(bool isWon) => Tell(Do(_battle.Owner, () => _battle.Decide(isWon)));

    /// <summary>Every hero may cast.</summary>
    public sm_fight_opr FillPower() => Tell(Do(_battle.Owner, _battle.FillPower));

    /// <summary>Puts a gem on the player's board without telling of it. What is no cell or no gem is ignored.</summary>
    public void SetStone(CellPos pos, MTCellInfo gem)
    {
        if (_setup.Numbers.Elements.Contains(gem.pElementID) && gem.pSpecialType is >= E_Stone_Effect.TypeNone and <= E_Stone_Effect.TypeRowBomb)
            _battle.Owner.Board.SetStoneCellInfo(pos, gem);
    }

    public void MakeGemsDeadly() => _battle.Owner.HasDeadlyGems = true;
}
