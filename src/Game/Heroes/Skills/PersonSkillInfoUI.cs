namespace Yunfan.Game;

public class PersonSkillInfoUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public Node panel;
    public PersonSkillTipsInfo SkillTips;
}

/// <summary>A tip about a skill. Its arguments: hero or monster, rank, skill, level, highest level, and how far below the top it stands.</summary>
public class PersonSkillInfoUI : UIPageRelateView<PersonSkillInfoUIView>
{
    public override bool IsCanOpen(object[] args) => PersonConfig.Instance.GetPersonSkillConfig(args.Arg<int>(2)) != null;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return);
        view.SkillTips.SetData(args.Arg<int>(0), args.Arg<int>(1), args.Arg<int>(2), args.Arg<int>(3), args.Arg<int>(4), out var scroll);
        AddScrollRectPreventSlippery(scroll);
        view.panel.Box.AnchoredPosition = new(0, args.Arg(5, (int)args.Arg(5, E_PersonSkillTipsPos.PersonFunctionUINew)));
    }
}
