using System.Numerics;

namespace Yunfan.Game;

/// <summary>One badge of the city's rank: its tasks, and the button that collects it. Badges stand left and right in turn.</summary>
public sealed class LevelTaskAreaItem : Component
{
    const float _AnimTime = .8f;

    public Node _left, _right, _Empty;
    /// <summary>Where a collected badge flies to, and what it hangs on meanwhile: the list would cut it off at its edge.</summary>
    public Node _EndPos, _ParentObj;

    readonly EventListeners listeners = new();
    LevelTaskSideView side;
    int badge;

    protected override void OnCreated() => listeners.On(EventName.EVENT_GET_LEVEL_BADGE, GetBadge);

    protected override void OnDisposed() => listeners.Clear();

    public Node GetLeftBtnRect() => _left.View<LevelTaskSideView>().btnGet.Node;

    /// <summary>The badges of a rank count from 1; beyond its last one the area is empty.</summary>
    public void SetData(int index, TableUserLevelName tab)
    {
        bool isEmpty = index > tab.NeedBadgeNum, isLeft = index % 2 == 1;
        (_Empty.Active, _left.Active, _right.Active) = (isEmpty, !isEmpty && isLeft, !isEmpty && !isLeft);
        badge = isEmpty ? 0 : tab.TaskGroup[index - 1];
        if (isEmpty) return;

        var tasks = UserDataModel.Instance.GetLevelTaskLis(tab.id, badge) ?? [];
        bool isTaken = TaskModel.Instance.GetLevelTaskGroupGetState(badge);
        bool canGet = !isTaken && tasks.Count > 0 && tasks.TrueForAll(task => TaskModel.Instance.GetTaskIsDone(task.id));
        side = (isLeft ? _left : _right).View<LevelTaskSideView>();
        side.Desc.Text = BonusText(BadgeRules.Of(tab).ElementAtOrDefault(index - 1));
        side.btnGet.onClick = () => TaskSystem.Instance.SendGetBadge(badge);
        (side.btnGet.Node.Active, side.CanGetObj.Active, side.NotCanGetObj.Active) = (canGet, canGet, !canGet);
        side.objTaken.Active = isTaken;
        side.TaskList.Init((cell, row) => cell.View<LevelTaskDetailItem>().SetData(row, tasks[row - 1], canGet));
        side.TaskList.ShowList(tasks.Count);
    }

    static string BonusText((BadgeBonus Type, float Value) bonus) => bonus.Type switch
    {
        BadgeBonus.Income => $"挣钱能力+{bonus.Value}%",
        BadgeBonus.Production => $"生产建筑+{bonus.Value}%",
        BadgeBonus.SeaTax => $"岛屿税收+{bonus.Value}%",
        BadgeBonus.HeroLife => $"勇士生命值+{bonus.Value}%",
        _ => "",
    };

    /// <summary>The collected badge flies to the count of badges as a copy: the page may draw itself anew before it lands.</summary>
    void GetBadge(int group)
    {
        if (badge < 1 || group != badge) return;
        var button = side.btnGet.Node;
        var flying = button.Copy(button.Parent);
        flying.SetParent(_ParentObj, keepWorld: true);
        flying.Get<ButtonScaler>().Enabled = false;
        (button.Active, side.CanGetObj.Active, side.NotCanGetObj.Active) = (false, false, true);
        Tween.Sequence()
            .Append(flying.MoveToWorld(_EndPos.Middle, _AnimTime))
            .Join(flying.ScaleTo(new Vector3(.5f, .5f, 1), _AnimTime))
            .Then(flying.Destroy)
            .Then(() => EventManager.TriggerEvent(EventName.EVENT_ACH_GET_BADGE_ANIM_COMPLETE));
    }
}

/// <summary>The left or the right layout of a badge's area.</summary>
public class LevelTaskSideView : UIViewBase
{
    public ExpandTipsCircularScrollView TaskList;
    public Label Desc;
    public ButtonScaler btnGet;
    public Node CanGetObj, NotCanGetObj, objTaken;
}
