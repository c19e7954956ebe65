namespace Yunfan.Game;

public class ProphetView : UIViewBase
{
    public ButtonScaler btnTips, btnConvert, btnProphetOne, btnProphetFive;
    public Image ProphetOneCostIcon, ProphetFiveCostIcon, PedestalMiddle;
    public Label ProphetOneCostText, ProphetFiveCostText;
    public Node gems, altar, openEffect;
    public Animator pedestalAnim;
    public ProphetConvertPanel convertPanel;
}

/// <summary>The prophet's altar. Each gem is an activity; a draw sends lights from the chosen gem into the altar and then claims it.</summary>
public sealed class MarketProphetCtrl : PageWidget<ProphetView>
{
    const float SpeedChangeTime = 1, FlightTime = 1, GlowTime = .3f, BendStep = 250;
    const int FlightSound = 71;

    /// <summary>The speed of the altar's clip at rest and during a draw.</summary>
    public float initAnimSpeed = .3f, endAnimSpeed = 2;

    List<ProphetGem> gems;
    int _selectIndex = -1;
    ZOFlySequence _seqFly;
    long _seqFlyUUID;
    Tween _tweenAnimSpeed;
    bool isDrawing;

    public bool HasGem => _selectIndex >= 0;

    /// <summary>The gems are the five highest ids that the server has named. Below 1 there is none.</summary>
    int SelectedActivity => _selectIndex < 0 ? 0 : ActivityModel.Instance.activityProphetMaxId - (ProphetDraws.Gems - 1) + _selectIndex;

    protected override void OnCreated()
    {
        gems = view.gems.GetAllInChildren<ProphetGem>();
        foreach (var (index, gem) in gems.Index()) gem.button.onClick = () => OnBtnGemsClick(index);
        SetUpDraw(view.btnProphetOne, view.ProphetOneCostIcon, view.ProphetOneCostText, ProphetDraws.Once);
        SetUpDraw(view.btnProphetFive, view.ProphetFiveCostIcon, view.ProphetFiveCostText, ProphetDraws.FiveTimes);
        view.btnTips.onClick = static () => UIManager.Instance.OpenPage(nameof(KillsCityTipsUI), MarketTips.ProphetHelp);
        view.btnConvert.onClick = view.convertPanel.SlideIn;
        view.pedestalAnim.Speed = initAnimSpeed;
        listeners.On(EventName.EVENT_UPDATE_MARKETACTIVITY_REWARDAll, EndDraw).On(EventName.EVENT_CLOSEOROPEN_MARKETUI_CLICK, OnInputSwitched);
    }

    void SetUpDraw(ButtonScaler button, Image icon, Label price, int position)
    {
        button.Node.Active = false;
        if (ActivityModel.Instance.GetConsumeList(ProphetDraws.Pool, position) is not [var cost, ..]) return;
        button.Node.Active = true;
        icon.Sprite = SpriteManager.GetItem(cost.id);
        price.Text = $"x{cost.num}";
        button.onClick = () => Draw(position, cost);
    }

    void OnBtnGemsClick(int index)
    {
        _selectIndex = index;
        foreach (var gem in gems) gem.SetSelected(gem == gems[index]);
        view.PedestalMiddle.Sprite = SpriteManager.GetProphetPedestal(index + 1);
    }

    void Draw(int position, ItemInfo cost)
    {
        if (!OwnedPrice.CanPayOrShowSource((cost.id, cost.num))) return;
        if (SelectedActivity < 1)
        {
            TipsUIManager.Instance.Show("请先选择一种属性宝石");
            return;
        }
        isDrawing = true;
        MarketUI.AllowInput(false);
        SetAnimSpeed(endAnimSpeed);
        AudioManager.Instance.PlaySound(FlightSound);
        var activity = (ActivityId)SelectedActivity;
        _seqFly = ZOFlySequence.Get(out _seqFlyUUID);
        AddFlights(gems[_selectIndex], position);
        _seqFly.AddCallback(() => view.openEffect.Active = true)
            .AddInterval(GlowTime)
            .AddCallback(() => ActivitySystem.Instance.SendReceive(activity, position));
    }

    /// <summary>One light on the gem's own curve, or all of them in a fan.</summary>
    void AddFlights(ProphetGem gem, int position)
    {
        var lights = gem.bullets.Children;
        for (int i = 0; i < (position == ProphetDraws.Once ? 1 : lights.Count); i++)
        {
            float bend = position == ProphetDraws.Once ? gem.bezierMove : (i - lights.Count / 2) * BendStep;
            lights[i].Active = true;
            _seqFly.AddToPos(true, view.altar.Position, FlightTime, tsfTarget: lights[i], lineRatio: .5f, ctrlDis: bend);
        }
    }

    void EndDraw()
    {
        if (isDrawing) MarketUI.AllowInput(true);
    }

    /// <summary>The input comes back with the answer, or when the page has waited too long for it.</summary>
    void OnInputSwitched(bool on)
    {
        if (!on || !isDrawing) return;
        isDrawing = false;
        ZOFlySequence.SafeRelease(_seqFly, _seqFlyUUID);
        SetAnimSpeed(initAnimSpeed);
        view.openEffect.Active = false;
        foreach (var gem in gems) gem.FetchBullets();
    }

    void SetAnimSpeed(float speed)
    {
        _tweenAnimSpeed?.Kill();
        _tweenAnimSpeed = Tween.To(() => view.pedestalAnim.Speed, now => view.pedestalAnim.Speed = now, speed, SpeedChangeTime, Ease.OutSine)
            .SetOwner(this);
    }

    protected override void OnDisposed()
    {
        base.OnDisposed();
        ZOFlySequence.SafeRelease(_seqFly, _seqFlyUUID);
        ActivityModel.Instance.selectProphetConvertVo = null;
    }
}

/// <summary>One of the prophet's gems. The chosen one glows and bobs.</summary>
public sealed class ProphetGem : Component
{
    public ButtonScaler button;
    public Animator stone;
    public Node mark, bullets;

    /// <summary>How far the light of a single draw bends on its way.</summary>
    public float bezierMove;

    public void SetSelected(bool selected)
    {
        mark.Active = selected;
        stone.StartState = selected ? "gemChosen" : "";
        stone.Play(stone.StartState);
    }

    public void FetchBullets()
    {
        foreach (var light in bullets.Children)
        {
            light.Active = false;
            light.LocalPosition = default;
        }
    }
}
