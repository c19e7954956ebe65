using System.Numerics;

namespace Yunfan.Game;

/// <summary>The speech bubbles of units, one for each at most.</summary>
public sealed class MTGuidePopMsgUICtrl : Component
{
    /// <param name="pRight">It opens to the right of its place.</param>
    /// <param name="pDurTime">0 stays until it is closed.</param>
    public readonly record struct RePlayMsgInfo(int pSMID, bool pRight, Vector3 pWorldPos, string pContent, float pDurTime);

    static long s_uuid;

    readonly Dictionary<int, MTGuidePopMsgTipCtrl> _tipDic = [];
    readonly List<(RePlayMsgInfo Info, long UUID)> _rePlayMsgList = [];
    readonly AssetPoolHelper _assetPoolHelper = new();
    bool _isHide;

    protected override void OnDeactivated()
    {
        CloseAll();
        _rePlayMsgList.Clear();
        _isHide = false;
    }

    /// <summary>Answers the id by which the bubble is closed, also after it has been hidden and has come back.</summary>
    public long PlayPopMsg(RePlayMsgInfo info)
    {
        if (info.pSMID < 1) return 0;
        if (_isHide) _rePlayMsgList.Add((info, ++s_uuid));
        else Show(info, ++s_uuid);
        return s_uuid;
    }

    void Show(RePlayMsgInfo info, long uuid)
    {
        if (!_tipDic.TryGetValue(info.pSMID, out var tip))
        {
            _assetPoolHelper.GetObjFromPool(MTConfig.Instance.pBasicConfig.pResInfo.pUIWidgetPopMsgTipCtrl, Node, null, out tip);
            _tipDic[info.pSMID] = tip;
        }
        tip.SetData(info, uuid, () => ClosePopMsg(info.pSMID, 0));
    }

    /// <summary>An id below 1 closes whatever the unit says.</summary>
    public void ClosePopMsg(int smID, long uuid)
    {
        _rePlayMsgList.RemoveAll(hidden => hidden.Info.pSMID == smID && (uuid < 1 || uuid == hidden.UUID));
        if (!_tipDic.TryGetValue(smID, out var tip) || (uuid >= 1 && uuid != tip.pUUID)) return;
        _tipDic.Remove(smID);
        _assetPoolHelper.SaveObjToPool(tip.Node);
    }

    public void HideAllPopMsg()
    {
        if (_isHide) return;
        _isHide = true;
        var unread = _tipDic.Values.Where(static tip => tip.IsNeedRePlay()).Select(static tip => (tip.GetInfo(), tip.pUUID)).ToList();
        CloseAll();
        _rePlayMsgList.AddRange(unread);
    }

    public void ShowAllPopMsg()
    {
        _isHide = false;
        foreach (var (info, uuid) in _rePlayMsgList) Show(info, uuid);
        _rePlayMsgList.Clear();
    }

    void CloseAll()
    {
        foreach (int smID in _tipDic.Keys.ToArray()) ClosePopMsg(smID, 0);
    }
}

/// <summary>One speech bubble. Its node stands at the bubble's tip.</summary>
public sealed class MTGuidePopMsgTipCtrl : Component
{
    /// <summary>A bubble that has shown for less than this has not been read.</summary>
    const float UnreadTime = .5f;
    const float EdgeGap = 10;

    public Node _tsfPanel, _tsfBg;
    public TextStretch _textContent;
    public Animator _animatorCtrl;

    MTGuidePopMsgUICtrl.RePlayMsgInfo _info;
    float _playTime;
    Tween _bindTimer;

    public long pUUID { get; private set; }

    public MTGuidePopMsgUICtrl.RePlayMsgInfo GetInfo() => _info;
    public bool IsNeedRePlay() => _info.pDurTime <= 0 || TimeHelper.Instance.GetTime() - _playTime < UnreadTime;

    protected override void OnDeactivated()
    {
        _bindTimer?.Kill();
        _info = default;
    }

    internal void SetData(MTGuidePopMsgUICtrl.RePlayMsgInfo info, long uuid, Action close)
    {
        bool saysItAlready = info.pContent == _info.pContent;
        (_info, pUUID, _playTime) = (info, uuid, TimeHelper.Instance.GetTime());
        _bindTimer?.Kill();
        if (info.pDurTime > 0) _bindTimer = Tween.Call(info.pDurTime, close).SetOwner(this);
        if (saysItAlready) return;

        _textContent.SetText(info.pContent);
        Node.Position = info.pWorldPos;
        _tsfPanel.Box.Pivot = new(info.pRight ? 0 : 1, 0);
        _tsfBg.LocalScale = new(info.pRight ? 1 : -1, 1, 1);
        KeepOnScreen();
        _animatorCtrl.Play("mtGuidePopMsgTipIn");
    }

    /// <summary>Beside a big monster there may be less room than the bubble takes.</summary>
    void KeepOnScreen()
    {
        var (place, screen, room) = (Node.LocalPosition, Node.Parent.Box, _tsfPanel.Box.Width + EdgeGap);
        Node.LocalPosition = place with { X = _info.pRight ? Math.Min(place.X, screen.Max.X - room) : Math.Max(place.X, screen.Min.X + room) };
    }
}
