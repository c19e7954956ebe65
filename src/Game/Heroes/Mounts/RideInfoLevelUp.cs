namespace Yunfan.Game;

/// <summary>The section of a mount's page that raises its level, by taps or for as long as the button is held.</summary>
public class RideInfoLevelUp : UIViewBase
{
    const float SecondsBetweenLevels = .2f, TipGrows = .3f, TipStays = 2;

    public Label CarName, level, targetLevel, attack, targetAttack, hp, targetHp, MaxLv, speedNew;
    public ButtonScaler btnUpLevel, speedTipsBtn, SpeedTipsInfo;
    public OwnedPrice coinCost, itemCost;
    public Node objMaxLevel, arrow;

    RideVo _rideVo;
    bool isLongClick;
    float _longClickLocalTime;
    Tween _seq;

    bool IsAtTop => _rideVo.level >= _rideVo.Config.GetMaxLevel();
    List<(int Item, long Count)> Cost => IsAtTop ? [] : MountRules.Cost(_rideVo.Config.GetLevelDataOrLower(_rideVo.level).tableData);

    public void Init(RideVo ride)
    {
        _rideVo = ride;
        btnUpLevel.onClick = () => LevelUp();
        btnUpLevel.onLongPress = () => isLongClick = true;
        btnUpLevel.onUp = Release;
        speedTipsBtn.onClick = OnBtnSpeedTipsClick;
        SpeedTipsInfo.onClick = () => SpeedTipsInfo.Node.Active = false;
    }

    public void SetData()
    {
        var kind = _rideVo.Config;
        var now = kind.GetLevelDataOrLower(_rideVo.level).tableData;
        var next = kind.GetLevelDataOrLower(_rideVo.level + 1).tableData;
        // The best quality has no name of its own.
        string quality = kind.GetRideQualityStr() is { Length: > 0 } name ? name : kind.Grade;
        CarName.Text = $"{quality}级车辆[{kind.name}]";
        level.Text = $"Lv.{_rideVo.level}";
        MaxLv.Text = $"/{kind.GetMaxLevel()}";
        attack.Text = _rideVo.GetProp(0).ToString();
        hp.Text = _rideVo.GetProp(1).ToString();
        speedNew.Text = now.speed.ToString();
        targetLevel.Text = IsAtTop ? "" : $"Lv.{_rideVo.level + 1}";
        targetAttack.Text = IsAtTop ? "" : $"+{next.attack - now.attack}";
        targetHp.Text = IsAtTop ? "" : $"+{next.hp - now.hp}";
        arrow.Active = !IsAtTop;
        objMaxLevel.Active = IsAtTop;
        OwnedPrice.ShowAll(Cost, coinCost, itemCost);
        btnUpLevel.AvailableAtPrice(!IsAtTop, Cost);
    }

    public void Release() => isLongClick = false;

    /// <summary>Doesn't wait for the answers. The first refusal ends it, so that a finger left on the button spends nothing later.</summary>
    public void RepeatWhileHeld(float seconds)
    {
        if (!isLongClick) return;
        _longClickLocalTime += seconds;
        if (_longClickLocalTime < SecondsBetweenLevels) return;
        _longClickLocalTime = 0;
        if (!LevelUp()) Release();
    }

    bool LevelUp()
    {
        if (IsAtTop) TipsUIManager.Instance.Show("已到最大等级");
        if (IsAtTop || !OwnedPrice.CanPayOrShowSource(Cost)) return false;
        RideSystem.Instance.SendRideUpLevel(_rideVo.id);
        return true;
    }

    void OnBtnSpeedTipsClick()
    {
        var tip = SpeedTipsInfo.Node;
        _seq?.Kill();
        (tip.Active, tip.LocalScale) = (true, default);
        _seq = Tween.Sequence().Append(tip.ScaleTo(1, TipGrows)).Wait(TipStays).Then(() => tip.Active = false);
    }
}
