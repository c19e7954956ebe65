namespace Yunfan.Game;

/// <summary>The section of a mount's page that refits its four parts, and shows how far the two set bonuses are.</summary>
public class RideInfoRefit : UIViewBase
{
    /// <summary>The ring is a dial with a gap at its foot: it begins at an eighth of the circle and covers three quarters.</summary>
    const float DialStart = .125f, DialLength = .75f;

    public ButtonScaler btnRefit;
    public OwnedPrice coinCost, itemCost;
    public Label textRank, textScore, AllScore, attack, hp, perfectNum, goldNum, attackPerfect, attackLegend;
    public Image imgRefitCircle;
    public RideTypeTinyRank pos1, pos2, pos3, pos4;
    public Node perfectIsActiva, goldIsActiva;

    RideVo _rideVo;
    RidePartType _pos;

    RidePartVo Part => _rideVo.GetPart((int)_pos);
    bool IsFinished => Part.score >= RideConfig.maxRidePartScore;
    List<(int Item, long Count)> Cost => IsFinished || _rideVo.DataOf(Part) is not { } row ? [] : MountRules.Cost(row.tableData);

    public void Init(RideVo ride)
    {
        (_rideVo, _pos) = (ride, RidePartType.Tyre);
        btnRefit.onClick = OnRefitClick;
    }

    public void UpDateInfo()
    {
        foreach (var (badge, part) in new[] { pos1, pos2, pos3, pos4 }.Zip(_rideVo.parts))
        {
            badge.SetData(part, part.pos == _pos);
            badge.btn.onClick = () => OnPartsClick(part.pos);
        }
        textScore.Text = Part.score.ToString();
        textRank.Text = RidePartRankString[(int)Part.rank - 1];
        imgRefitCircle.FillAmount = DialStart + DialLength * Part.score / RideConfig.maxRidePartScore;
        imgRefitCircle.Color = UIColors.Rank((int)Part.rank);
        AllScore.Text = _rideVo.GetTotalPartScore().ToString();
        attack.Text = hp.Text = $"{100 * _rideVo.RefitBonus:0.00}%";
        ShowSet(RidePartRank.Gold, RideConfig.Instance.perfectBouns, perfectNum, perfectIsActiva, attackPerfect);
        ShowSet(RidePartRank.Red, RideConfig.Instance.goldBouns, goldNum, goldIsActiva, attackLegend);
        OwnedPrice.ShowAll(Cost, coinCost, itemCost);
        btnRefit.AvailableAtPrice(!IsFinished, Cost);
    }

    void ShowSet(RidePartRank least, float bonus, Label count, Node isActive, Label value)
    {
        int parts = _rideVo.parts.Count(part => part.rank >= least);
        count.Text = $"{parts}/{MountRules.Parts}";
        count.Node.Active = parts < MountRules.Parts;
        isActive.Active = parts == MountRules.Parts;
        value.Text = $"{(100 * bonus).Plain()}%";
    }

    void OnPartsClick(RidePartType pos)
    {
        _pos = pos;
        UpDateInfo();
    }

    void OnRefitClick()
    {
        if (IsFinished) TipsUIManager.Instance.Show("已到最大改装分数");
        else if (OwnedPrice.CanPayOrShowSource(Cost)) RideSystem.Instance.SendRideRefit(_rideVo.id, _pos);
    }
}

/// <summary>A part of a mount on a plate in the colour of its rank.</summary>
public sealed class RideTypeTinyRank : Component
{
    public ButtonScaler btn;
    public Node objS;
    public Image imgRank;

    public void SetData(RidePartVo part, bool selected)
    {
        objS.Active = selected;
        imgRank.Sprite = SpriteManager.GetNewRideIcon($"ride_transform_{(int)part.rank}");
    }
}

/// <summary>Swings the mark of the selected part half a turn and back, for ever.</summary>
public sealed class RideRefitSelectRotate : Component
{
    public float _rotateTimer = .7f;

    protected override void OnFirstFrame() => Node.TurnTo(-180, _rotateTimer, Ease.Linear).SetLoops(-1, LoopKind.Yoyo).SetUnscaled();
}
