namespace Yunfan.Game;

public class ChapterStage(EGameState state) : FsmStateBase<EGameState>(state);
