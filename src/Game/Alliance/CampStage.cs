namespace Yunfan.Game;

public class CampStage(EGameState state) : FsmStateBase<EGameState>(state);
