namespace Yunfan.Game;

public class CarnivalUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_close, btnConfirm, panelEnd_bg_return, panelEnd_btn;
    public Node panelOpr, panelIng, panelEnd, panelIng_pointer;
    public Animator panelIng_anim;
    public AnimationDelegate panelIng_animDel;
    public CarnivalUI_Fireworks panelIng_fireworks;
    public CarnivalUI_FlyItems panelIng_flyItem;
    public TextDance panelIng_addValue, panelEnd_addValue;
    public TextDance panelOpr_value_type1, panelOpr_value_type2, panelOpr_value_type3, panelOpr_value_type4;
    public ProgressBar happyBar;
    public Label happyText, panelEnd_typeText;
    public Image panelEnd_type;
}

/// <summary>The carnival: the city celebrates as soon as its people are happy enough, and how good it gets is a matter of luck.</summary>
public class CarnivalUI : UIPageRelateView<CarnivalUIView>
{
    /// <summary>Where the pointer comes to rest, by grade, and how far it may miss.</summary>
    static readonly float[] ing_pointerRotArr = [68, 5, -45, -86];
    static readonly string[] ing_typeText = ["乏善可陈", "中规中矩", "火爆异常", "盛况空前"], signs = ["candy", "balloon", "drum", "firework"];
    const float PointerStart = 90, PointerMiss = 8, WalkersEvery = .01f;

    CityEventHappyVo carnivalVo;
    Tween seq;

    /// <summary>The picture of a grade, counted from 0.</summary>
    public static Sprite SignOf(int grade) => SpriteManager.GetCarnivalUI(signs[Math.Clamp(grade, 0, signs.Length - 1)]);

    public static long Happy => UserDataModel.Instance.CityHappyCoin;
    public static int Limit => TableDataManager.GetById<TableEventCommon>(1).happyLimit;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_close);
        view.btnConfirm.onClick = Begin;
        view.panelEnd_btn.onClick = view.panelEnd_bg_return.onClick = End;
        view.panelIng_animDel.animationDelegateEnum = OnAnimation;
        view.panelOpr.Active = true;
        view.panelIng.Active = view.panelEnd.Active = false;
        Listen(EventName.EVENT_CITY_EVENT_HAPPY, Celebrate);
        Listen(EventName.EVENT_MONEY_UPDATE, _ => ShowJoy());
        Listen(EventName.EVENT_USERDATA_FIGHTDATA, ShowExpected);
        ShowExpected();
        ShowJoy();
    }

    public override void OnClose()
    {
        seq?.Kill();
        // Whoever leaves in the middle of it finds his city as it was.
        if (carnivalVo != null) EventManager.TriggerEvent(EventName.EVENT_MAINUI_CARNIVAL_INT, false);
        carnivalVo = null;
    }

    void ShowExpected()
    {
        TextDance[] expected = [view.panelOpr_value_type1, view.panelOpr_value_type2, view.panelOpr_value_type3, view.panelOpr_value_type4];
        for (int grade = 0; grade < expected.Length; grade++)
            expected[grade].Init(
                UserDataModel.Instance.serverHighData.MaxAddWealth * (long)TableDataManager.GetById<TableEventCarnival>(grade + 1).carnivalTime);
    }

    void ShowJoy()
    {
        view.happyBar.SetPercentage((float)Happy / Limit);
        view.btnConfirm.Available = Happy >= Limit;
        view.happyText.Text = $"{NumberUtil.Short(Happy)}/{Limit}";
    }

    void Begin()
    {
        if (Happy >= Limit) CityMapSystem.Instance.SendCityEventAllHappy();
        else if (BagConfig.Instance.GetItemConfigByMoneyType((int)MONEY_TYPE.CityHappyCoin) is { } item)
            UIManager.Instance.OpenPage(nameof(AccessUI), item);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.CarnivalUI_go ? new(view.btnConfirm.Node) : base.GetGuideTargetByGuideName(guideEnum);

    protected override Func<bool>[] GuideQuestions => [() => Happy >= Limit];

    // ---- The celebration ----

    void Celebrate(CityEventHappyVo result)
    {
        if (result == null)
        {
            TipsUIManager.Instance.Show("没有数据");
            return;
        }
        carnivalVo = result;
        if (result.happyType >= ing_typeText.Length) TipsUIManager.Instance.Show($"没有这种类型：{result.happyType}");
        int grade = Math.Clamp(result.happyType, 0, ing_typeText.Length - 1);
        view.panelOpr.Active = false;
        view.panelIng.Active = true;
        view.panelIng_anim.Play("Carnival_ing_in");
        EventManager.TriggerEvent(EventName.EVENT_MAINUI_CARNIVAL_INT, true);

        float time = view.panelIng_fireworks.TimeOf(grade);
        float rest = ing_pointerRotArr[grade] + LCModel.Instance.pRandomHelper.RangeFloat(-PointerMiss, PointerMiss);
        var pointer = view.panelIng_pointer;
        pointer.LocalRotation = PointerStart;
        Tween.To(() => pointer.LocalRotation, turn => pointer.LocalRotation = turn, rest, time, Ease.InOutBack).SetOwner(pointer);
        view.panelIng_addValue.SetNum(result.totalCoin, time);
        view.panelIng_fireworks.Play(grade, () => seq = Tween.Call(1, () => ShowResult(grade)));
        view.panelIng_flyItem.Play(time - 1);
        LCMgr.Instance.PlayCarnival(time - 1, WalkersEvery);
    }

    void ShowResult(int grade)
    {
        view.panelEnd.Active = true;
        view.panelEnd_type.Sprite = SignOf(grade);
        view.panelEnd_addValue.Init(0);
        view.panelEnd_addValue.SetNum(carnivalVo.totalCoin, 1);
        view.panelEnd_typeText.Text = ing_typeText[grade];
    }

    void End()
    {
        view.panelEnd.Active = false;
        view.panelIng_anim.Play("Carnival_ing_out");
    }

    void OnAnimation(AnimationDelegate.AnimationType type)
    {
        if (type == AnimationDelegate.AnimationType.Carnival_ing_out) UIManager.Instance.ClosePage(ID);
    }
}
