namespace Yunfan.Game;

public class LoginStage(EGameState state) : FsmStateBase<EGameState>(state);
