namespace Yunfan.Game;

public class MarketStage(EGameState state) : FsmStateBase<EGameState>(state);
