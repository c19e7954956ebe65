namespace Yunfan.Game;

public class CityLevelUpUINewView : UIViewBase
{
    public ButtonScaler bg_return;
    public Label Level;
    public Node FuncObj, RewardObj;
    public ExpandTipsCircularScrollView scrollRewardList, scrollFuncList;
    public Animator AnimCtrl;
}

/// <summary>Celebrates a new level of the city: the gifts of all levels passed, and the functions that they open.</summary>
public class CityLevelUpUINew : UIPageRelateView<CityLevelUpUINewView>
{
    const float closeTime = 4, SwallowTime = .5f;

    Tween _seq;

    public override void OnShow(object[] args)
    {
        int level = args.Arg(1, UserDataModel.Instance.Level), old = args.Arg(0, level - 1);
        CloseBy(view.bg_return);
        view.Level.Text = $"等级升至{level}级！";

        var rows = TableDataManager.GetAll<TableUserLevelNew>();
        var gifts = (from row in rows
                     where row.id >= old && row.id < level
                     from gift in Rules.ItemList.Parse(row.UpLevelReward)
                     group gift.Count by gift.Item into item
                     select new ItemInfo(item.Key, item.Sum())).ToList();
        view.RewardObj.Active = gifts.Count > 0;
        view.scrollRewardList.Init((cell, index) => cell.Get<PropItem>().SetData(gifts[index - 1].id, gifts[index - 1].num));
        view.scrollRewardList.ShowList(gifts.Count);

        int[] functions = [.. rows.Where(r => r.id > old && r.id <= level).SelectMany(static r => r.OpenFuncID ?? [])];
        view.FuncObj.Active = functions.Length > 0;
        view.scrollFuncList.Init((cell, index) => cell.View<OpenFuncItem>().SetData(functions[index - 1]));
        view.scrollFuncList.ShowList(functions.Length);
        view.AnimCtrl.Play("BuildingUpLevel");
    }

    public override void OnShowed(object[] args)
    {
        _seq?.Kill();
        _seq = Tween.Call(closeTime, () =>
        {
            // A tap that was meant for this page opens nothing below it.
            EventManager.TriggerEvent(EventName.EVENT_GUIDE_BLOCK_ALL_UI, true, SwallowTime);
            UIManager.Instance.ClosePage(ID);
        }, unscaled: true);
    }

    public override void OnClose() => _seq?.Kill();
}

public class OpenFuncItem : UIViewBase
{
    public Image Icon;
    public Label Name;

    public void SetData(int function)
    {
        Icon.Sprite = SpriteManager.GetOpenFuncIcon(function);
        Name.Text = TableDataManager.GetById<TableOpenFunc>(function)?.zhushi ?? "";
    }
}

/// <summary>A value before and after a new level.</summary>
public class CityLevelUpUI_AttributeItem : UIViewBase
{
    public Image _icon;
    public Label _name, _oldValuen, _newValue;

    public void SetData(string icon, string name, string oldValue, string newValue)
    {
        _icon.Sprite = SpriteManager.GetRoleInfoNew(icon);
        _icon.SetNativeSize();
        (_name.Text, _oldValuen.Text, _newValue.Text) = (name, oldValue, newValue);
    }
}
