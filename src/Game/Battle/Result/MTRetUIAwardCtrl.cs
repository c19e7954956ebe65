using System.Numerics;

namespace Yunfan.Game;

/// <summary>The rewards, appearing one by one. A special award is then presented by itself and flies into the last cell.</summary>
public sealed class MTRetUIAwardCtrl : MTRetUIBasicCtrl
{
    const int _spCanvasSortingOrder = 5;

    public ItemsPopUp _itemsPopAwardCtrl;
    public MTSPAwardItemCtrl _spAwardItemCtrl;

    protected override bool HasContent => pResult.pRewardList is { Count: > 0 };

    protected override void OnBegin() => _itemsPopAwardCtrl.InitData(pResult.pRewardList, OnItemRewardPlayAnimEnd);

    void OnItemRewardPlayAnimEnd()
    {
        if (pResult.pSPAwardInfo is { id: > 0 } award && _itemsPopAwardCtrl.GetLastTsf() is { } lastCell)
        {
            _spAwardItemCtrl.Node.SortAt(pResult.pDepth + _spCanvasSortingOrder);
            _spAwardItemCtrl.Show(award, lastCell.Node.Position, OnSpAwardFlyEnd);
        }
        OnPanelCtrlEnd();
    }

    void OnSpAwardFlyEnd()
    {
        var cell = _itemsPopAwardCtrl.GetItemByIndex(pResult.pRewardList.Count - 1);
        if (!cell || pResult.pSPAwardInfo.num <= 0) return;
        var count = cell.GetTextNum().Node;
        count.Active = true;
        var rolling = count.GetOrAdd<TextDance>();
        rolling.m_type = TextDance.TextType.Count;
        rolling.Init(cell.Item.num);
        rolling.SetNum(cell.Item.num + pResult.pSPAwardInfo.num, MTSPAwardItemCtrl.RollTime, 0, MTSPAwardItemCtrl.RollPulses);
    }
}

/// <summary>One item, large over the whole screen. After a moment, or at a tap, it flies to its place.</summary>
public sealed class MTSPAwardItemCtrl : Component
{
    public const float RollTime = 1;
    public const int RollPulses = 10;
    const float FadeTime = .3f, StayTime = 1.2f, FlightTime = .5f;

    public CanvasGroup _canvasGroup;
    public ButtonScaler _bgReturn;
    public Node _tsfItem;
    public Image _imgItemIcon;
    public TextDance _textDance;

    Tween _seqMain;

    public void Show(ItemInfo item, Vector3 dstPos, Action onFlyEnd)
    {
        Node.Active = true;
        (_canvasGroup.Alpha, _canvasGroup.BlocksRaycasts) = (0, true);
        (_tsfItem.Box.AnchoredPosition, _tsfItem.LocalScale) = (default, default);
        _imgItemIcon.Sprite = SpriteManager.GetItem(item.id);
        _textDance.Init(0);
        _textDance.SetNum(item.num, RollTime, FadeTime, RollPulses);
        _bgReturn.onClick = Fly;
        Play(Tween.Sequence().Append(_canvasGroup.FadeTo(1, FadeTime)).Join(_tsfItem.ScaleTo(1, FadeTime, Ease.OutBack)).Wait(StayTime), Fly);

        void Fly()
        {
            if (!_canvasGroup.BlocksRaycasts) return;
            _canvasGroup.BlocksRaycasts = false;
            var flight = Tween.Sequence().Append(_canvasGroup.FadeTo(0, FadeTime))
                .Join(_tsfItem.MoveToWorld(dstPos, FlightTime)).Join(_tsfItem.ScaleTo(0, FlightTime));
            Play(flight, () =>
            {
                Node.Active = false;
                onFlyEnd();
            });
        }
    }

    void Play(Sequence steps, Action then)
    {
        _seqMain?.Kill();
        _seqMain = steps.SetUnscaled().SetOwner(this).OnComplete(then);
    }
}
