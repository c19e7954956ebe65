namespace Yunfan.Game;

public class RogerLikeMapStage(EGameState state) : FsmStateBase<EGameState>(state);
