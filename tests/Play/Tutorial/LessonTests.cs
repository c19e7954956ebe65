namespace Yunfan.Tests;

/// <summary>
/// A new account follows the hand along the main line, with nothing but what the line gives it. After the first sea its battles are won for
/// it, and the hours between two lessons are skipped: whether those can be played is the bot's question.
/// </summary>
public sealed class LessonTests : PlayTest
{
    const int FirstBattle = 1003, AfterFirstSea = 1015, FirstLongTask = 1062, AfterLastTask = int.MaxValue;

    /// <summary>What a player has done on the side by the time that a task comes.</summary>
    static readonly Dictionary<int, string> meanwhile = new()
    {
        [1048] = "gm item add 103 200000\ngm item add 136 200000",      // a lesson that begins again may train the dearest hero
        [1063] = "gm city grow 900\ngm hero add 1012",
        [1069] = "gm world hurry\nsleep 0.2\ngm world hurry",
        [1074] = "gm challenge defence 5",
    };

    /// <summary>
    /// Steps for other players: who are in the city then, lack what the deed needs, or have done a part of it already. Which of its two
    /// farewells the trade port has for him is a matter of the hour: it draws its voyages by the clock.
    /// </summary>
    static readonly string[] otherWays = ["1008.1", "1025.5", "1025.6", "1040.1", "1046.3", "1046.4", "1048.5", "1059.1", "1070.2"];

    public LessonTests() => game.EnterAsNewPlayer(isTaught: true);

    static GuideManager Guides => GuideManager.Instance;
    static TaskVo Task => TaskModel.Instance.CurrentMainTask;
    static int TaskId => Task?.taskId ?? AfterLastTask;

    [Fact]
    public void Every_step_of_every_lesson_is_shown_on_the_way_and_nothing_lies_on_it()
    {
        var pupil = new Pupil(game);
        Follow(pupil, AfterLastTask);

        // Steps at sea and after the deed are for those who happen to be there.
        var lessons = GuideConfig.Instance.GetAllGuideHelpVoDic().Values.Where(guide => guide.id / 1000 is 1 or 3);
        var unseen = pupil.Unseen(lessons, step => step.tableData is { taskDone: false, currentPanel: not nameof(SeaMainUI) });
        Assert.Empty(unseen.Except(otherWays));
        Assert.Empty(pupil.Complaints);
    }

    [Fact]
    public void He_gets_through_the_first_sea_although_the_game_ends_at_every_step() =>
        Follow(new(game) { Mishap = game.LogInAgain }, AfterFirstSea);

    [Fact]
    public void He_gets_to_his_first_battle_although_the_connection_breaks_at_every_step() =>
        Follow(new(game) { Mishap = () => game.Do("cut") }, FirstBattle);

    [Fact]
    public void He_gets_through_the_lessons_on_heroes_although_his_team_stands_otherwise()
    {
        foreach (int lesson in new[] { 1008, 1013, 1033, 1048 })
        {
            Follow(new(game), lesson);
            OnServer(Rearrange);
            game.LogInAgain();
        }
        Follow(new(game), 1049);
    }

    /// <summary>The first place is empty, or the least trained has it, and the list begins with a twin whom the team would refuse.</summary>
    static void Rearrange(Player player)
    {
        const int ManyStars = 30;
        player.GiveHero(player.Team(0)[^1].Template, ManyStars);
        player.State.Teams[0] = [.. player.State.Teams[0].OrderBy(id => id == 0 ? 0 : player.Hero(id).Level)];
    }

    // These two take minutes, and run only when the test program is given "-explicit on".

    [Fact(Explicit = true)]
    public void He_gets_through_all_lessons_although_the_connection_breaks_at_every_step() =>
        Follow(new(game) { Mishap = () => game.Do("cut") }, AfterLastTask);

    [Fact(Explicit = true)]
    public void He_gets_through_all_lessons_although_the_game_ends_at_every_step() => Follow(new(game) { Mishap = game.LogInAgain }, AfterLastTask);

    void Follow(Pupil pupil, int end)
    {
        while (TaskId is var task && task < end)
        {
            if (meanwhile.TryGetValue(task, out string tour))
            {
                Guides.StopGuide();
                Guides.StopStory(force: true);
                game.Do(tour + "\nsleep 0.2");
                game.LogInAgain();
            }
            pupil.ObeyUntil(() => TaskId != task, $"task {task}", () => WinBattle() || Task is { isFinish: false } && SkipHours());
        }
    }

    bool WinBattle()
    {
        if (Pupil.Page is not MatchThreeUI || TaskId == FirstBattle) return false;
        game.Do("sleep 2\ngm battle win\nsleep 3", Pupil.Frame);
        return true;
    }

    /// <summary>Finishes a task that is only a matter of time, once its guide has led him to where it is done.</summary>
    bool SkipHours()
    {
        var goal = Goals.Of(TableDataManager.GetById<TableTaskMain>(TaskId));
        bool isChapter = goal is { Fact: Fact.IslandsCleared, Argument: > 0 };
        bool isAtSea = isChapter && Pupil.Page is SeaMainUI or RoleInfoNewUI;      // a sea may wait for the city's level
        bool isLong = TaskId >= FirstLongTask || goal.Fact == Fact.CityLevel;
        bool isTold = isLong && Pupil.Page is not MainUI && (Guides.IsHeadPopShow() || !Guides.IsGuiding());
        bool isThere = Task.config.pGuideID == 0 || isTold || isAtSea;
        if (TaskId <= AfterFirstSea || !isThere || Guides.IsPanelStroyShow()) return false;

        if (goal.Fact == Fact.CityLevel) OnServer(player => player.State.Level = (int)goal.Target);
        if (goal.Fact == Fact.HeroLevel) OnServer(player => player.Team(0).ForEach(hero => hero.Level = (int)goal.Target));
        if (isChapter) game.Do($"gm island tochapter {goal.Argument + 1}");
        game.Do($"gm task finishtask {goal.Id}\nsleep 0.2");
        if (isChapter || goal.Fact is Fact.CityLevel or Fact.HeroLevel) game.LogInAgain();
        return true;
    }
}
