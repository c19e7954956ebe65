namespace Yunfan.Game;

/// <summary>The turns that both sides have ended, and whose turn it is. The screen counts behind the server.</summary>
public readonly record struct MTTurns(int pHeroTurn, int pEnemyTurn, bool pIsEnemyTurn)
{
    public MTTurns After(E_EntityType side, int turn) =>
        side == E_EntityType.hero ? new(turn, pEnemyTurn, true) : new(pHeroTurn, turn, false);

    public int Of(E_EntityType side) => side == E_EntityType.hero ? pHeroTurn : pEnemyTurn;
    public bool IsTurnOf(E_EntityType side) => pIsEnemyTurn == (side == E_EntityType.enemy);
}
