namespace Yunfan.Game;

public class EnterRichManStage(EGameState state) : FsmStateBase<EGameState>(state);
