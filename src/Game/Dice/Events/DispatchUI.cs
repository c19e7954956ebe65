namespace Yunfan.Game;

public class DispatchUIView : WaitingEventView
{
    public ButtonScaler btnAdd;
    public ItemCellRow gifts;
    public Label talk, needType;
    public Image typeIcon;
    public BasePersonItem PersonItem;
    public Node need, probability, loading;
    public AnimationDelegate animDelegate;
}

/// <summary>An errand for one hero of a certain type.</summary>
public class DispatchUI : WaitingEventPage<DispatchUIView>
{
    const int NobodyWord = 30900012;

    /// <summary>Null while nobody is chosen.</summary>
    public PersonVo CurSelectedPerson
    {
        get;
        set
        {
            field = value;
            view.need.Active = value == null;
            view.btn.Available = view.probability.Active = view.PersonItem.Node.Active = value != null;
            view.PersonItem.SetData(value);
        }
    }

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        int type = dataVo.datas[0];
        view.talk.Text = TableDataManager.GetById<TableRichManDispatch>(dataVo.datas[1], false)?.desc ?? "";
        view.needType.Text = $"需要一位{WordConfig.GetText(PersonModel.personTypeTextDic.GetValueOrDefault((TablePersonTypeEnum)type))}勇士";
        view.typeIcon.Sprite = SpriteManager.GetPersonType(type);
        view.gifts.Show([.. dataVo.datas.Skip(2).Records(2).Select(static gift => new ItemInfo(gift[0], gift[1]))]);
        view.btnAdd.onClick = () => UIManager.Instance.OpenPage(nameof(Dispatch_PersonChooseUI), dataVo, this);
        view.btn.onClick = SendOff;
        view.animDelegate.animationDelegate = _ => Arrive();
        CurSelectedPerson = null;
    }

    /// <summary>The hero is seen on his way before the server hears of him, so the page stays until he is there.</summary>
    void SendOff()
    {
        if (CurSelectedPerson == null) TipsUIManager.Instance.ShowWordsById(NobodyWord);
        else (view.loading.Active, view.bg_return.onClick, view.btn_Close.onClick) = (true, null, null);
    }

    void Arrive()
    {
        Answer(CurSelectedPerson.id);
        PutAside();
    }

    /// <summary>It may lapse, or the connection break, while the player is still choosing.</summary>
    public override void OnClose()
    {
        base.OnClose();
        UIManager.Instance.ClosePage(nameof(Dispatch_PersonChooseUI));
    }
}

public class Dispatch_PersonChooseUIView : UIViewBase
{
    public ExpandTipsCircularScrollView list;
    public ButtonScaler btn_return, bg_return;
    public Node text_null;
}

/// <summary>The heroes who fit an errand. It is opened with the event and the errand's page.</summary>
public class Dispatch_PersonChooseUI : UIPageRelateView<Dispatch_PersonChooseUIView>
{
    public override bool IsCanOpen(object[] args) => args is [RichManEventDataVo, ..];

    public override void OnShow(object[] args)
    {
        var heroes = PersonModel.Instance.GetPersonListByType(args.Arg<RichManEventDataVo>(0).datas[0]);
        CloseBy(view.btn_return, view.bg_return);
        view.text_null.Active = heroes.Count == 0;
        view.list.Init((cell, index) => cell.GetInChildren<BasePersonItem>(inactive: true).SetData(heroes[index - 1]), (_, index) =>
        {
            if (args.Arg<DispatchUI>(1) is { } errand && errand.sceneNode) errand.CurSelectedPerson = heroes[index - 1];
            UIManager.Instance.ClosePage(ID);
        });
        view.list.ShowList(heroes.Count);
    }
}
