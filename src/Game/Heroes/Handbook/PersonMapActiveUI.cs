using static Yunfan.Game.PersonMapVo;

namespace Yunfan.Game;

public class PersonMapActiveUIView : UIViewBase
{
    public ButtonScaler bg_return, btnReturn, btnActive;
    public PersonItemNew curPersonItemNew, targetPersonItemNew;
    public Label curAttackValue, nextAttackValue, curHpValue, nextHpValue, maxAttackValue, maxHpValue, btnActiveText;
    public Node stepInfo, maxInfo;
}

/// <summary>The next step of one entry of the handbook, and what it adds to all heroes.</summary>
public class PersonMapActiveUI : UIPageRelateView<PersonMapActiveUIView>
{
    public override bool IsCanOpen(object[] args) => args is [PersonMapVo, ..];

    public static string StepName(PersonMapVo entry) => entry.pActiveStage switch
    {
        E_ActiveStage.Max => "已升至满级",
        E_ActiveStage.CanNotUpLevel => $"{entry.GetNextStar()}星可升级",
        _ => entry.isActive ? "升级" : "激活",
    };

    public override void OnShow(object[] args)
    {
        var entry = args.Arg<PersonMapVo>(0);
        CloseBy(view.bg_return, view.btnReturn);
        // The answer for the hero before may come only now.
        Listen(EventName.EVENT_PERSONMAP_ACTIVE_UPDATE, id => { if (id == entry.personId) UIManager.Instance.ClosePage(ID); });
        view.btnActive.onClick = () => Activate(entry);
        (view.btnActive.Available, view.btnActiveText.Text) = (entry.canActive, StepName(entry));

        int first = entry.tabPerson.starNum;
        view.curPersonItemNew.SetDataMap(entry, entry.isActive ? entry.personMapStar : first, isBlackMask: !entry.isActive);
        view.targetPersonItemNew.SetDataNextMap(entry, entry.GetNextStar());
        var now = entry.isActive ? PersonConfig.Instance.GetPersonMapTable(first, entry.personMapStar) : new();
        var next = PersonConfig.Instance.GetPersonMapTable(first, entry.GetNextStar());
        (view.curAttackValue.Text, view.curHpValue.Text) = ($"{now.attack}", $"{now.hp}");
        view.nextAttackValue.Text = view.maxAttackValue.Text = $"{next.attack}";
        view.nextHpValue.Text = view.maxHpValue.Text = $"{next.hp}";
        view.maxInfo.Active = entry.pActiveStage == E_ActiveStage.Max;
        view.stepInfo.Active = !view.maxInfo.Active;
    }

    static void Activate(PersonMapVo entry)
    {
        if (entry.canActive) PersonSystem.Instance.SendMapActive(entry.personId);
        else TipsUIManager.Instance.Show(entry.pActiveStage switch
        {
            E_ActiveStage.Max => "已升至满级",
            E_ActiveStage.CanNotUpLevel => $"{entry.tabPerson.personName}卡达到{entry.GetNextStar()}星可升级",
            _ => $"拥有{entry.tabPerson.personName}卡可激活",
        });
    }
}

public class PersonBounsUIView : UIViewBase
{
    public ButtonScaler bg_return, btnReturn;
    public Label addPowerValue, addAttackValue, addHpValue;
}

/// <summary>What the handbook adds to every hero: power, attack and life, which may also come as the argument.</summary>
public class PersonBounsUI : UIPageRelateView<PersonBounsUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnReturn);
        var bonus = args.Arg<List<int>>(0) ?? PersonModel.Instance.GetMapAddBouns();
        (view.addPowerValue.Text, view.addAttackValue.Text, view.addHpValue.Text) = ($"{bonus[0]}", $"{bonus[1]}", $"{bonus[2]}");
    }
}
