using System.Numerics;
using static ProtocPacket.E_RichManEventType;

namespace Yunfan.Game;

/// <summary>The player's city on the dice board, his square there, and the events that wait for him.</summary>
public class RichManModel : Proxy<RichManModel>
{
    public RichManChapterInfoVo info = new(new());

    /// <summary>In the order in which they came.</summary>
    public List<RichManEventDataVo> eventList = [];

    /// <summary>The server has yet to answer a throw. Meanwhile the player may leave the board and come back.</summary>
    public bool isThrowAsked;

    /// <summary>A throw that has not been shown yet, or null.</summary>
    public RichManDiceBackVo RichManDiceBackVo;
    public RichManWipeBackVo RichManWipeBackVo;

    /// <summary>An event of the board is being answered; die and camera rest meanwhile.</summary>
    public bool EventActivatIng;

    /// <summary>Where the camera was when the board gave way to another screen.</summary>
    public Vector3? cameraSignPos;

    /// <summary>The city that is being played; 0 without one.</summary>
    public int ChapterId => info.chapter_id;
    public TableRichManCity TableRichManCity => ChapterId == 0 ? null : TableDataManager.GetById<TableRichManCity>(ChapterId);

    public TableRichManScene TableRichManScene
    {
        get
        {
            var city = TableRichManCity;
            var board = city == null ? null : TableDataManager.GetById<TableRichManScene>(city.sceneId, false);
            if (board == null) Log.Error(city == null ? $"没有大富翁章节配置：{ChapterId}" : $"没有大富翁地形配置：{city.sceneId}");
            return board;
        }
    }

    /// <summary>Events belong to a kind of square, not to one square. Null when there is none.</summary>
    public RichManEventDataVo First(E_RichManEventType kind) => eventList.Find(e => e.event_type == kind);
    public RichManEventDataVo Lock => eventList.Find(static e => e.IsLock);

    /// <summary>The events that stay open after the figure has walked on, by kind.</summary>
    public List<IGrouping<E_RichManEventType, RichManEventDataVo>> Backlog =>
        [.. eventList.Where(static e => e.event_type is >= EventTypeSuperOrder and <= EventTypeInvest).GroupBy(static e => e.event_type)];

    public long PlayDiseCost => DiceRules.WithGods(TableRichManCity?.cost ?? 0,
        eventList.Where(static e => e.event_type == EventTypePayGod).Select(static god => god.datas.ElementAtOrDefault(1)));

    public override void OnInit() => TimerManager.Instance.Every(1, () => eventList.RemoveAll(static e => e.HasLapsed));

    public override void OnReset() =>
        (info, eventList, isThrowAsked, RichManDiceBackVo, RichManWipeBackVo, cameraSignPos) = (new(new()), [], false, null, null, null);
}

public class RichManChapterInfoVo(rich_man_chapter_info data)
{
    /// <summary>After a throw the square is the walk's target at once.</summary>
    public int chapter_id = data.ChapterId, cur_rich_man_step = data.CurRichManStep;

    /// <summary>Bit i says that the figure has stopped on square i.</summary>
    public long stop_step = data.StopStep;
    public DiceProgress Progress = new(data.MaxChapterId, data.MaxIsFinish);

    /// <summary>Until the tickets are refilled.</summary>
    public readonly Countdown next_time = new() { Milliseconds = data.NextTime };

    public int max_chapter_id => Progress.MaxChapter;
    public bool max_is_finish => Progress.MaxIsFinished;

    public void LeaveChapter() => (chapter_id, cur_rich_man_step, stop_step) = (0, 0, 0);
}

public class RichManEventDataVo
{
    Countdown left;

    public int event_id;
    public E_RichManEventType event_type;

    /// <summary>What they mean depends on the kind.</summary>
    public List<int> datas = [];

    /// <summary>The milliseconds that it still lasts. One that is given none never lapses.</summary>
    public long event_over_time
    {
        get => left?.Milliseconds ?? 0;
        set => left = value > 0 ? new() { Milliseconds = value } : null;
    }

    public bool HasLapsed => left is { IsOver: true };
    public bool IsLock => DiceRules.IsLock(event_type, datas);
    public bool IsPaidAtThrow => event_type is EventTypeBuyBuild or EventTypeGetFixItem;
    public string TimeLeft => Utils.GetSecondText(event_over_time / 1000, true);

    /// <summary>For the kinds whose numbers are pairs of item and count.</summary>
    public List<ItemInfo> Items => [.. datas.Records(2).Select(static pair => new ItemInfo(pair[0], pair[1]))];

    public static RichManEventDataVo Of(rich_man_event_data data) =>
        new() { event_id = data.EventId, event_type = data.EventType, event_over_time = data.EventOverTime, datas = [.. data.Datas] };
}

/// <param name="number">0 when the throw was refused.</param>
public record RichManDiceBackVo(int number, int cur_step, int walk_step);

/// <param name="wipeBackList">The items of each sweep.</param>
public record RichManWipeBackVo(int chapter_id, List<List<ItemInfo>> wipeBackList);
