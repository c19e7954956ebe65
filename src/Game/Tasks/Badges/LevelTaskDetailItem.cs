using System.Numerics;

namespace Yunfan.Game;

/// <summary>One task of a badge. A tap on an unfinished one leads to where it is done.</summary>
public class LevelTaskDetailItem : UIViewBase
{
    const float _durTime = .3f;

    public Node NotCompleteBg, Effect;
    public TaskCompleteAnimCtrl CompleteBg;
    public Label TaskValue, Index, TaskTip;
    public ButtonScaler btnJump;

    public void SetData(int index, TableUserLevelTask tab, bool isPlayAnim)
    {
        var task = TaskModel.Instance.GetTaskVo(tab.id);
        bool isComplete = task is { isFinish: true };
        (Index.Text, TaskTip.Text, TaskValue.Text) = ($"{index}", tab.TaskDesc, $"{task?.val ?? 0}/{tab.TaskMaxValue}");
        btnJump.onClick = () => JumpManager.Instance.Jump(tab.jump, 0);
        btnJump.Enabled = !isComplete;
        Effect.Active = isPlayAnim;

        NotCompleteBg.KillTweens();
        ShowComplete(isComplete && !isPlayAnim);
        if (!isComplete) return;
        if (isPlayAnim) Tween.Call(_durTime, PlayCompletion).SetOwner(NotCompleteBg);
        else CompleteBg.ResetAnim();
    }

    void ShowComplete(bool isComplete) => (NotCompleteBg.Active, CompleteBg.Node.Active) = (!isComplete, isComplete);

    void PlayCompletion()
    {
        ShowComplete(true);
        CompleteBg.PlayAnim();
    }
}

/// <summary>A finished task's row: its ground fades in, and a tick pops up.</summary>
public sealed class TaskCompleteAnimCtrl : Component
{
    static readonly Vector3 tickAtRest = new(.8f, .8f, 1);

    public Image _Slider;
    public Node _Icon;
    public float durtime = 1;
    Tween _PlayAnim;

    public void PlayAnim()
    {
        Pose(0, Vector3.Zero);
        _PlayAnim = Tween.Sequence()
            .Append(_Slider.FadeTo(1, durtime))
            .Insert(.5f, _Icon.ScaleTo(Vector3.One, 0))
            .Insert(.6f, _Icon.ScaleTo(tickAtRest, .4f));
    }

    public void ResetAnim() => Pose(1, tickAtRest);

    void Pose(float alpha, Vector3 tick)
    {
        _PlayAnim?.Kill();
        _Slider.Color = _Slider.Color.Alpha(alpha);
        (_Icon.Active, _Icon.LocalScale) = (true, tick);
    }

    protected override void OnDisposed() => _PlayAnim?.Kill();
}
