namespace Yunfan.Game;

/// <summary>A short conversation. Its last line says whether a battle waits for it and which event follows it.</summary>
public sealed class StoryDialogVo(int storyId, List<TableStoryDialog> lines)
{
    public readonly int id = storyId;
    public readonly List<TableStoryDialog> tipList = lines;

    /// <summary>The player has been told it to its end, in this game or an earlier one.</summary>
    public bool pFisished
    {
        get => Told.Contains(id);
        set
        {
            if (value == pFisished) return;
            var told = value ? Told.Append(id) : Told.Where(story => story != id);
            SettingProxy.Instance.SendSetting(SettingProxy.SettingEnum.Story, 0, string.Join(',', told));
        }
    }

    static IEnumerable<int> Told =>
        SavedStates.Numbers(SettingProxy.Instance.GetSetting(SettingProxy.SettingEnum.Story, 0, out var told) ? told : "", ',');

    public int pJumpIDAfterStory => tipList.FindLast(line => line.jumpAfterStory > 0)?.jumpAfterStory ?? 0;
    public bool pPauseMTAction => tipList[^1].pauseMTAction;

    public void RunEnding()
    {
        if (pJumpIDAfterStory > 0) JumpManager.Instance.Jump(pJumpIDAfterStory);
        var (name, first, second) = (tipList[^1].sendEventAfterStory, tipList[^1].sendEventParam1, tipList[^1].sendEventParam2);
        if (string.IsNullOrEmpty(name)) return;
        if (string.IsNullOrEmpty(first)) EventManager.TriggerEvent(new EventId(name));
        else if (string.IsNullOrEmpty(second)) EventManager.TriggerEvent(new EventId<string>(name), first);
        else EventManager.TriggerEvent(new EventId<string, string>(name), first, second);
    }
}

public class StoryConfig : Proxy<StoryConfig>
{
    Dictionary<int, StoryDialogVo> _storyDialogDic = [];

    /// <summary>Stories that wait to be told together, by <see cref="PanelStoryDialog.Show()"/>.</summary>
    public Queue<int> storyQueue { get; } = [];

    public override void OnInit() => _storyDialogDic = TableDataManager.GetAll<TableStoryDialog>().Where(line => line.id != 0)
        .GroupBy(line => line.id).ToDictionary(lines => lines.Key, lines => new StoryDialogVo(lines.Key, [.. lines]));

    public override void OnReloadConfig() => OnInit();
    public override void OnReset() => GuideManager.Instance.StopStory(force: true);

    /// <summary>Null for id 0 and for a story that is not there.</summary>
    public StoryDialogVo GetStoryDialogVo(int id, bool bIgnoreError = false)
    {
        if (!_storyDialogDic.TryGetValue(id, out var story) && id != 0 && !bIgnoreError)
            ZOLogger.LogError(E_ZOLogType.story, "TableStoryDialog, 剧情ID {0}未找到", id);
        return story;
    }
}
