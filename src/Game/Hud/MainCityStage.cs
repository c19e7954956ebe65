namespace Yunfan.Game;

public class MainCityStage(EGameState state) : FsmStateBase<EGameState>(state);
