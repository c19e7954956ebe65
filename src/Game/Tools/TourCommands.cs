using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// What scripted tours can do in the game besides touching it:
/// <code>
/// open BagUI 3                   opens a page, with numbers and words as its arguments
/// close BagUI                    closes it
/// loaded                         after a login, waits until the city is built and all its data has come, whatever the bar still shows
/// building 101                   goes to the player's first building of this kind, as soon as it stands, and opens its page
/// effect 270104 0,200            plays an effect over everything, so far from the middle of the page
/// sound 64                       plays a sound
/// gm city fill 20                a line of the testers' command panel; one that the client refuses ends the tour
/// tester                         lifts the limits of the game, as for a tester
/// cut                            breaks the connection, if the server runs in the same process
/// later 48                       moves that server's clock on by so many hours
/// </code>
/// <see cref="BattleTourCommands"/>, <see cref="SeaTourCommands"/>, <see cref="MapTourCommands"/> and <see cref="TutorialTourCommands"/>
/// hold more. The <see cref="testersWords"/> do what no player can do, and need a run for testers.
/// </summary>
public static class TourCommands
{
    const int OverAll = 30000;

    static readonly string[] testersWords = ["gm", "tester", "open", "gem", "sea3d"];

    public static void Add(bool forTesters = true)
    {
        BattleTourCommands.Add();
        TutorialTourCommands.Add();
        SeaTourCommands.Add();
        MapTourCommands.Add();
        Tour.Commands["open"] = static words => Command($"client UIOpenPageWith {words}");
        Tour.Commands["close"] = name => Tour.Once(() => UIManager.Instance.ClosePage(name));
        Tour.Commands["loaded"] = static _ => WaitForCity();
        Tour.Commands["building"] = GoTo;
        Tour.Commands["sound"] = id => Tour.Once(() => AudioManager.Instance.PlaySound(int.Parse(id)));
        Tour.Commands["gm"] = Command;
        Tour.Commands["tester"] = _ => Tour.Once(() => GMTools.Instance.pGMDebug = true);
        Tour.Commands["effect"] = words => Tour.Once(() =>
        {
            var (id, place) = Cut(words);
            var at = place == "" ? [0, 0] : Array.ConvertAll(place.Split(','), n => float.Parse(n, CultureInfo.InvariantCulture));
            var context = ZOEffectContext.Get().SetDataByResID(int.Parse(id), initPos: new Vector3(at[0], at[1], 0), sortingOrder: OverAll);
            long uuid = ZOEffectMgr.Instance.CreateEffect(context);
            context.Release();
            if (uuid == 0) throw new InvalidOperationException("there is no such effect");
        });
        if (forTesters) return;
        foreach (var word in testersWords) Tour.Commands[word] = _ => throw new InvalidOperationException($"'{word}' needs --debug");
    }

    /// <summary>The words that need the server in the same process.</summary>
    public static void AddServers(Action dropConnections, Action<TimeSpan> passTime)
    {
        Tour.Commands["cut"] = _ => Tour.Once(dropConnections);
        Tour.Commands["later"] = hours => Tour.Once(() => passTime(TimeSpan.FromHours(int.Parse(hours))));
    }

    static IEnumerator Command(string line) => Tour.Once(() =>
    {
        if (GMTools.Instance.Run(line) is { IsDone: false, Text: var why }) throw new InvalidOperationException(why);
    });

    static IEnumerator WaitForCity()
    {
        bool IsLoading() => UIManager.Instance.GetUIPage<LoginNewUI>() is { IsCityReady: false };
        for (double end = Clock.RealNow + 30; IsLoading();)
        {
            if (Clock.RealNow > end) throw new InvalidOperationException("the city never comes");
            yield return null;
        }
    }

    static IEnumerator GoTo(string id)
    {
        for (double end = Clock.RealNow + 120; ;)
        {
            if (LCModel.Instance.GetPlayerFirstBuildingByBuildingID(int.Parse(id), false) is { } building)
            {
                MainCityDragCtrl.Instance.FocusBuildingThenOpenPage(new(building), .3f);
                yield break;
            }
            if (Clock.RealNow > end) throw new InvalidOperationException("there is none");
            yield return null;
        }
    }

    static (string, string) Cut(string words) => words.IndexOf(' ') is > 0 and int at ? (words[..at], words[(at + 1)..].Trim()) : (words, "");
}
