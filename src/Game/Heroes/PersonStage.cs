namespace Yunfan.Game;

public class PersonStage(EGameState state) : FsmStateBase<EGameState>(state);
