namespace Yunfan.Tests;

public sealed class DiceDoorTests : PlayTest
{
    [Fact]
    public void The_board_comes_although_its_stage_is_left_and_entered_again_while_it_loads()
    {
        game.EnterCity();
        game.Do("gm rich city 1\nsleep 0.2");
        for (int frames = 1; frames < 8; frames++)
        {
            GameStageManager.ChangeStage(EGameState.MainCity);
            game.Pass(1, frame: .1f);
            GameStageManager.ChangeStage(EGameState.Chapter);
            for (int i = 0; i < frames; i++) game.Step();
            GameStageManager.ChangeStage(EGameState.MainCity);
            GameStageManager.ChangeStage(EGameState.Chapter);
            game.Do("wait RichManUI");
        }
    }

    [Fact]
    public void The_board_comes_as_soon_on_a_slow_machine()
    {
        game.EnterCity();
        game.Do("gm rich city 1\nwait RichManUI 1\ngone MapLoadingUI 1", frame: .1f);
    }
}
