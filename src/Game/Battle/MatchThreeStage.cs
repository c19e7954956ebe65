namespace Yunfan.Game;

public class MatchThreeStage(EGameState state) : FsmStateBase<EGameState>(state);
