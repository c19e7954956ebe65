namespace Yunfan.Game;

/// <summary>How far a place of the recruiting centre has come, brought up to date every second.</summary>
public class BuildingPerosonProgress : Component
{
    public Image _ProgressImg;

    TimerManager.Timer _timer;

    public TalentCenterVo Vo { get; private set; }

    public void SetData(TalentCenterVo entry)
    {
        _timer?.Stop();
        if (entry == null) return;
        Vo = entry;
        if (entry.itemType == TalentCebterType.RewardType) _ProgressImg.FillAmount = 1;
        if (entry.itemType != TalentCebterType.SkipType) return;
        _timer = TimerManager.Instance.Every(1, Refresh);
        Refresh();
    }

    void Refresh()
    {
        bool done = Vo.time < 1;
        _ProgressImg.FillAmount = done ? 1 : (Vo.table.recruitTime - Vo.time) / (float)Vo.table.recruitTime;
        if (done) _timer.Stop();
    }

    protected override void OnDisposed() => _timer?.Stop();
}
