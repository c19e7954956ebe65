namespace Yunfan.Game;

public class SelectServerStage(EGameState state) : FsmStateBase<EGameState>(state);
