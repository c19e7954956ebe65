namespace Yunfan.Game;

public class MatchThreeBuffSkillUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public Node tsfPanel;
    public MTBuffTipUITopInfoCtrl topAreaCtrl;
    public MTSkillTipList Skill;
    public MTBuffDetailsPanel buffDetailsPanel;
}

/// <summary>A monster's numbers, skills and buffs. Opened without a unit's local id, it lists the buffs of the board.</summary>
public class MatchThreeBuffSkillUI : UIPageRelateView<MatchThreeBuffSkillUIView>
{
    const float BottomMargin = 24;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return);
        long uuid = args.Arg<long>(0);
        var unit = MTMgr.Instance.GetEntityByUUID(uuid);
        view.topAreaCtrl.SetData(uuid);
        view.buffDetailsPanel.SetData(unit ? unit.GetSMID() : 0);

        float buffsTop = view.topAreaCtrl.Box.Height + view.Skill.Show(unit);
        view.buffDetailsPanel.Box.AnchoredPosition = new(0, -buffsTop);
        view.tsfPanel.Box.Height = buffsTop + view.buffDetailsPanel.GetHeight() + BottomMargin;
    }
}
