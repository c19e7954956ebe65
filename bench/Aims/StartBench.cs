namespace Yunfan.Bench;

/// <summary>What a grown player waits for in the real program: from its start until the login page shows, and from his click to his city.</summary>
static class StartBench
{
    const int Tries = 5, MostToLogin = 1500, MostToCity = 1000;

    /// <summary>The login page waits for its bar, whose spring takes this long to reach 99 % even when there is nothing to load.</summary>
    const int BarEasing = 1000;

    const string Login = """
        wait LoginNewUI 30
        print page
        sleep 1
        click LoginNewUI/Button_Login
        print clicked
        loaded
        print loaded
        gone LoginNewUI 30
        print city
        wait MainUI 30
        print buttons
        """;

    public static void Run()
    {
        RealProgram.SaveVeteran();
        var runs = Enumerable.Range(0, Tries).Select(static _ => RealProgram.Play(Login)).ToList();
        Check("start: to the login page", runs.Select(static at => at["page"]), MostToLogin);
        Check("start: from the login until the city is ready", runs.Select(static at => at["loaded"] - at["clicked"]), MostToCity);
        Check("start: until it shows, after the bar's easing", runs.Select(static at => at["city"] - at["clicked"]), MostToCity + BarEasing);
        Check("start: until its buttons come", runs.Select(static at => at["buttons"] - at["clicked"]), MostToCity + BarEasing);
    }

    static void Check(string what, IEnumerable<double> times, int most)
    {
        double[] sorted = [.. times.Order()];
        Aim.Check(what, sorted[Tries / 2], most, "ms", $"the median of {Tries}, from {sorted[0]:0} to {sorted[^1]:0} ms");
    }
}
