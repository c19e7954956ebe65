namespace Yunfan.Game;

/// <summary>
/// The strip on which rewards appear one after another. It scrolls on by itself when there are many, and when it is asked to it
/// stops at things that deserve a page of their own.
/// </summary>
public sealed class ItemsPopUp : Component
{
    const float ScrollTime = .1f;
    /// <summary>A tap so soon after an item began to appear was meant for what had lain there before.</summary>
    const float UnseenTime = .6f;

    public ExpandTipsCircularScrollView _ItemsScroll;
    /// <summary>So many appear before the list scrolls on.</summary>
    public int _StartJumpNum = 10;
    /// <summary>Puts a list into the middle that does not fill its window.</summary>
    public bool isCenter = true;
    public float _InitScale, _Scale = 1, _time = .2f;
    public bool _isPlayEffect = true;
    /// <summary>The list around this one; it moves under drags that begin on an item.</summary>
    public ScrollRect _BaseScrollRect;
    public bool UniqueGetPop;

    readonly Dictionary<int, HangUpRewardItem> cells = [];
    List<ItemInfo> items = [];
    System.Numerics.Vector2 home;
    bool prepared;
    int played, waitingAt = -1;
    Tween show;
    Action completeAnimCallBack;

    protected override void OnCreated() => Prepare();

    void Prepare()
    {
        if (prepared || !_ItemsScroll) return;
        prepared = true;
        home = _ItemsScroll.Box.AnchoredPosition;
        _ItemsScroll.Init(Fill);
    }

    /// <summary>Shows the items. The action runs when the last one stands, for an empty list at once.</summary>
    public void InitData(List<ItemInfo> list, Action onComplete = null)
    {
        Prepare();
        show?.Kill();
        (items, played, waitingAt) = (list ?? [], 0, -1);
        completeAnimCallBack = onComplete ?? completeAnimCallBack;
        cells.Clear();
        _ItemsScroll.ShowList(0);
        _ItemsScroll.ShowList(items.Count);
        _ItemsScroll.JumpToTop();
        Center();
        Play();
    }

    void Center()
    {
        var cell = _ItemsScroll.m_CellSceneNode.Box;
        float used = items.Count * (cell.Width + _ItemsScroll.m_X_Spacing) - _ItemsScroll.m_X_Spacing;
        float free = isCenter ? MathF.Max(0, (_ItemsScroll.Box.Width - used) / 2) : 0;
        _ItemsScroll.Box.AnchoredPosition = home with { X = home.X + free };
    }

    void Fill(Node node, int index)
    {
        if (node.Get<HangUpRewardItem>() is not { } cell) return;
        int i = index - 1;
        cells[i] = cell;
        // What has played already comes back at its full size.
        cell.SetData(items[i], i < played ? _Scale : _InitScale);
        if (cell.eff) cell.eff.Active = false;
        if (cell.Get<ButtonScaler>() is not { } button) return;
        (button.initScale, button.pressedScale) = (new(_Scale), new(.85f, .85f, 1));
        button.HaveTargetScale();
        button.baseScrollRect = _BaseScrollRect ? _BaseScrollRect : _ItemsScroll.ScrollRectView;
    }

    void Play()
    {
        if (played >= items.Count)
        {
            completeAnimCallBack?.Invoke();
            return;
        }
        if (UniqueGetPop && waitingAt < 0 && SpecialPageFor(items[played]) is { } page)
        {
            waitingAt = played;
            UIManager.Instance.OpenPage(page, items[played]);
            return;
        }
        waitingAt = -1;
        int i = played++;
        if (i > 0 && i % _StartJumpNum == 0) _ItemsScroll.JumpToIndex(i, ScrollTime);
        if (cells.TryGetValue(i, out var cell) && cell && cell.Item == items[i])
        {
            if (_isPlayEffect && cell.eff) cell.eff.Active = true;
            cell.Get<ButtonScaler>()?.Rest(UnseenTime);
            cell.Node.ScaleTo(_Scale, _time, Ease.OutBounce);
        }
        // Not at the end of that motion: it ends unheard when the player drags the list and another item gets the cell.
        show = Tween.Call(_time, Play).SetOwner(this);
    }

    /// <summary>Rare things and buildings are presented on a page of their own before they join the others.</summary>
    static string SpecialPageFor(ItemInfo item) =>
        BagConfig.Instance.pBasicConfigVo.pUniqueGetPopVoDic.ContainsKey(item.id) ? nameof(Yunfan.Game.UniqueGetPop)
        : BagConfig.Instance.GetConfig(item.id) is { type: TableItemTypeEnum.buildingItem } ? nameof(LCNewBuildingUI) : null;

    protected override void OnFrame()
    {
        if (waitingAt >= 0 && !UIManager.Instance.isOpenPage(nameof(Yunfan.Game.UniqueGetPop))
            && !UIManager.Instance.isOpenPage(nameof(LCNewBuildingUI))) Play();
    }

    public HangUpRewardItem GetItemByIndex(int index) => cells.GetValueOrDefault(index);
    public Box GetLastTsf() => cells.GetValueOrDefault(items.Count - 1)?.Box;

    protected override void OnDisposed() => show?.Kill();
}
