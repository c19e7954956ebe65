namespace Yunfan.Game;

public class FuBenStage(EGameState state) : FsmStateBase<EGameState>(state);
