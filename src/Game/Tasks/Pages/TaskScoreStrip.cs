using System.Numerics;

namespace Yunfan.Game;

/// <summary>One chest on the bar of points.</summary>
public sealed class TaskScoreReward : Component
{
    public Image itemIcon;
    public Node redPoint;

    /// <summary>A chest that can be opened shakes; an opened one takes no touch.</summary>
    public void Show(bool isReached, bool isTaken)
    {
        bool isWaiting = isReached && !isTaken;
        itemIcon.Sprite = SpriteManager.GetCommonSprite(isTaken ? "box_2" : "box_1");
        Get<ButtonScaler>().Enabled = !isTaken;
        if (redPoint.Active == isWaiting) return;
        redPoint.Active = isWaiting;
        itemIcon.Node.KillTweens();
        itemIcon.Node.LocalRotation = 0;
        if (isWaiting) itemIcon.Node.ShakeTurn(1).SetLoops(-1);
    }
}

/// <summary>The points of a day or a week on a bar, with the five chests that they open.</summary>
public abstract class TaskScoreStrip
{
    const float _animTime = .2f;

    Node _obj;
    Vector2 _oldPos;
    Tween _seqInAnim;
    ProgressBar _progressScore;
    Label _textCurrentScore;
    readonly List<TaskScoreReward> _scoreAwardList = [];

    protected abstract IReadOnlyList<TaskScoreConfigVo> Chests { get; }
    protected abstract int Score { get; }
    protected abstract int Kind { get; }
    protected abstract bool IsTaken(int index);

    float Share => (float)Score / Chests[^1].Score;

    public void Init(Node obj)
    {
        _obj = obj;
        _oldPos = obj.Box.AnchoredPosition;
        obj.Box.AnchoredPosition = _oldPos with { Y = 0 };
        var children = new TsfHelper(obj);
        _progressScore = children.FindComponent<ProgressBar>("progressScore");
        _textCurrentScore = children.FindComponent<Label>("scoreBg/textCurrentScore");
        foreach (var (index, chest) in Chests.Index())
        {
            var box = children.FindComponent<TaskScoreReward>($"money{index + 1}");
            box.Get<ButtonScaler>().onClick = () => OnGetScoreReward(index);
            _scoreAwardList.Add(box);
            children.FindComponent<Label>($"step{index + 1}/textScore").Text = $"{chest.Score}";
        }
        _progressScore.SetPercentage(Share);
    }

    public void UpdateScore()
    {
        _textCurrentScore.Text = $"{Score}";
        _progressScore.SetPercentage(Share, _animTime);
        foreach (var (index, box) in _scoreAwardList.Index()) box.Show(Score >= Chests[index].Score, IsTaken(index));
    }

    void OnGetScoreReward(int index)
    {
        if (Score < Chests[index].Score) UIManager.Instance.OpenPage(nameof(CommonItemListUI), "宝箱奖励", Chests[index].pAwardList);
        else if (IsTaken(index)) TipsUIManager.Instance.Show("奖励已领取");
        else TaskSystem.Instance.SendTaskGetScoreReward(index, Kind);
    }

    public void PlayInOut(bool bIn)
    {
        _seqInAnim?.Kill();
        _seqInAnim = _obj.Box.SlideTo(bIn ? _oldPos : _oldPos with { Y = 0 }, _animTime).SetUnscaled();
    }
}

public class TaskUIPageDailyScore : TaskScoreStrip
{
    protected override IReadOnlyList<TaskScoreConfigVo> Chests => TaskConfig.Instance._dailyScoreList;
    protected override int Score => TaskModel.Instance._dailyScore;
    protected override int Kind => TaskSystem.Day;
    protected override bool IsTaken(int index) => TaskModel.Instance.IsGetScoreReward(index);
}

public class TaskUIPageWeekScore : TaskScoreStrip
{
    protected override IReadOnlyList<TaskScoreConfigVo> Chests => TaskConfig.Instance._weekScoreList;
    protected override int Score => TaskModel.Instance._weekScore;
    protected override int Kind => TaskSystem.Week;
    protected override bool IsTaken(int index) => TaskModel.Instance.IsGetWeekScoreReward(index);
}
