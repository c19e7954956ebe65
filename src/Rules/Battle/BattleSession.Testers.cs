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

    public Cheats Cheats => _battle.Owner.Cheats;

    /// <summary>Adds one to those that the player has.</summary>
    public void Cheat(Cheats cheat) => _battle.Owner.Cheats = cheat == Cheats.Clear ? cheat : _battle.Owner.Cheats | cheat;
}

/// <summary>A side's gems or skills fell whom they hit, or its units dodge every blow.</summary>
[Flags]
public enum Cheats { Clear = 0, StoneKill = 1, SkillKill = 2, SkillMiss = 4 }
