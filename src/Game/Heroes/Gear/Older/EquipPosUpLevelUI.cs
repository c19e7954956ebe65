namespace Yunfan.Game;

/// <summary>The slots of the equipment that came before the six-slot gear. Its pages have no door; testers open them by name.</summary>
public enum TableItemSubTypeEnum { equip_head = 0, equip_neck = 1, equip_feet = 2, equip_weapon = 3, equip_body = 4, equip_ring = 5 }

public class EquipPosUpLevelUIView : UIViewBase
{
    public ButtonScaler bgReturn, btnReturn, btnUpLevel;
    public Label textTitle;
    public Image imgIcon;
    public SuccessEffect successEffect;
    public Animator animatorCtrl;
    public AnimationDelegate animationDelegate;
}

/// <summary>
/// Raises a slot of the older equipment. No request belongs to it: its button only explains a refusal. Opened with the slot. Only testers
/// open it.
/// </summary>
public class EquipPosUpLevelUI : UIPageRelateView<EquipPosUpLevelUIView>
{
    public enum PosUpLevelState { Default = 0, MaxLevel = 1, LimitLevel = 2, InsufficientItem = 3, InsufficientCoin = 4, COUNT = 5 }

    const int LimitLevelWord = 30100001, MaxLevelWord = 30100002, NoItemWord = 10200002, NoCoinWord = 10200005;

    static readonly string[] EquipPosString = ["头 盔", "项 链", "鞋 子", "武 器", "衣 服", "戒 指"];

    public PosUpLevelState _state;
    public int _limitLevel;

    TableItemSubTypeEnum _equipPos;
    bool _bOpening;

    public override void OnShow(object[] args)
    {
        _equipPos = args.Arg(0, (TableItemSubTypeEnum)args.Arg(0, 0));
        view.textTitle.Text = EquipPosString.ElementAtOrDefault((int)_equipPos) ?? "";
        view.imgIcon.Sprite = SpriteManager.GetBasePropItemIcon($"misc_equip_{(int)_equipPos}");
        view.bgReturn.onClick = view.btnReturn.onClick = Leave;
        view.btnUpLevel.onClick = Explain;
        view.animationDelegate.animationDelegateEnum = OnAnimation;
        Listen(EventName.EVENT_EQUIP_POS_UP_LEVEL, OnRaised);
        view.successEffect.ResetAnimation();
        Move("equipPosUpLevelIn");
    }

    void Leave()
    {
        if (!_bOpening) Move("equipPosUpLevelOut");
    }

    void Move(string clip)
    {
        _bOpening = true;
        view.animatorCtrl.Play(clip);
    }

    void OnAnimation(AnimationDelegate.AnimationType moment)
    {
        if (moment == AnimationDelegate.AnimationType.PageIn) _bOpening = false;
        else if (moment == AnimationDelegate.AnimationType.PageOut) UIManager.Instance.ClosePage(ID);
    }

    void Explain()
    {
        int word = _state switch
        {
            PosUpLevelState.MaxLevel => MaxLevelWord,
            PosUpLevelState.LimitLevel => LimitLevelWord,
            PosUpLevelState.InsufficientItem => NoItemWord,
            PosUpLevelState.InsufficientCoin => NoCoinWord,
            _ => 0,
        };
        if (word != 0) TipsUIManager.Instance.ShowWordsById(word, _limitLevel);
    }

    void OnRaised(TableItemSubTypeEnum slot)
    {
        if (slot == _equipPos) view.successEffect.PlaySuccessEffect("升级成功", bBlockInput: true);
    }
}

public class EquipSuccessfulUIView : UIViewBase
{
    public ButtonScaler btn_Close;
    public Animator bg;
    public AnimationDelegate animationDelegate;
    public Image img_Equipquality, img_EquipIcon;
}

/// <summary>Shows the item that another has become. Opened with the old and the new item id. Only testers open it.</summary>
public class EquipSuccessfulUI : UIPageRelateView<EquipSuccessfulUIView>
{
    static TableItems NewItem(object[] args) => TableDataManager.GetById<TableItems>(args.Arg(1, 0), false);

    public override bool IsCanOpen(object[] args) => NewItem(args) != null;

    public override void OnShow(object[] args)
    {
        this.CloseByClip(view.btn_Close, view.bg, view.animationDelegate, "equipUpStarOut");
        view.img_Equipquality.Sprite = SpriteManager.GetItemRank(NewItem(args).rank);
        view.img_EquipIcon.Sprite = SpriteManager.GetItem(NewItem(args).iconId);
        view.bg.Play("equipUpStarIn");
    }
}

public class EquipPropsTipUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public EquipChangeProps tempCtrl;
}

/// <summary>The strip of changed attributes on a page of its own. Opened with the changes as numbers. Only testers open it.</summary>
public class EquipPropsTipUI : UIPageRelateView<EquipPropsTipUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return);
        view.tempCtrl.SetProps([.. args.OfType<int>()]);
    }
}

static class ClosingClips
{
    /// <summary>Lets a button play a page's closing clip, once; the page closes when the clip ends.</summary>
    public static void CloseByClip(this UIPage page, ButtonScaler button, Animator animator, AnimationDelegate events, string clip)
    {
        button.onClick = () => animator.Enter(clip);
        events.animationDelegateEnum = moment =>
        {
            if (moment == AnimationDelegate.AnimationType.PageOut) UIManager.Instance.ClosePage(page.ID);
        };
    }
}
