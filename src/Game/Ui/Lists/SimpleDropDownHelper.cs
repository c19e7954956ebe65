using System.Numerics;

namespace Yunfan.Game;

/// <summary>A button that opens a panel of choices.</summary>
public class SimpleDropDownHelper : Component
{
    const float TurnTime = .2f, ClosedTurn = 180;

    public ButtonScaler btnOpenClose;
    public Node arrow;
    public Label textTitle;
    public Node panel;
    /// <summary>Covers the screen while the panel is open: a touch on it closes.</summary>
    public ButtonScaler maskClose;
    public List<SimpleDropDownTip> tipList = [];
    public bool bAutoClose = true;
    /// <summary>Choosing the chosen entry again chooses none.</summary>
    public bool _allowEmptySelect;

    readonly Dictionary<int, string> _closeIdDic = [];
    bool _bEnableClick = true;
    Tween _seqDropDown;

    public Action<int> onIndexChange;
    public Action onAnimationBegin, onAnimationEnd;
    /// <summary>Hears that the panel begins to open (true) or to close.</summary>
    public Action<bool> onListDropDownClick;

    public bool pExpand { get; private set; }
    public int _curIndex { get; private set; } = -1;

    protected override void OnCreated()
    {
        if (maskClose)
        {
            maskClose.onClick = Close;
            maskClose.Node.Active = false;
        }
        if (btnOpenClose) btnOpenClose.onClick = () => { if (_bEnableClick) PlayAnimation(!pExpand); };
        BindTips();
    }

    protected void BindTips()
    {
        for (int i = 0; i < tipList.Count; i++)
        {
            int index = i;
            if (tipList[i] && tipList[i].btn) tipList[i].btn.onClick = () => OnBtnClick(index);
        }
    }

    /// <summary>Closes without any motion and shows the first entry, with nothing chosen.</summary>
    public virtual void Init()
    {
        _seqDropDown?.Kill();
        if (arrow) arrow.LocalRotation = ClosedTurn;
        (panel.Active, panel.LocalScale, pExpand) = (false, new(1, 0, 1), false);
        if (maskClose) maskClose.Node.Active = false;
        Show(0);
        (_curIndex, _bEnableClick) = (-1, true);
    }

    public virtual void SetTipList(List<string> titles)
    {
        for (int i = 0; i < tipList.Count && i < titles.Count; i++) tipList[i].SetData(titles[i], null);
    }

    // ---- Choosing ----

    public void OnBtnClick(int index)
    {
        if (_closeIdDic.TryGetValue(index, out var why))
        {
            TipsUIManager.Instance.Show(why);
            return;
        }
        SetSelect(_allowEmptySelect && index == _curIndex ? -1 : index);
        onIndexChange?.Invoke(_curIndex);
        if (bAutoClose) Close();
    }

    /// <summary>Chooses without telling anybody.</summary>
    public void SetSelect(int index)
    {
        _curIndex = index;
        Show(index);
    }

    void Show(int index)
    {
        if (textTitle && GetTipByIndex(index) is { } chosen) textTitle.Text = chosen.pStrTitle;
        for (int i = 0; i < tipList.Count; i++) tipList[i].SetSelect(i == index);
    }

    public void SetSelectTitleText(string text)
    {
        if (textTitle) textTitle.Text = text;
    }

    public SimpleDropDownTip GetTipByIndex(int index) => (uint)index < tipList.Count ? tipList[index] : null;
    public string GetTipText(int index) => GetTipByIndex(index)?.pStrTitle ?? "";
    public Box GetTsfTabDropdown() => btnOpenClose ? btnOpenClose.Box : null;

    public void SetEnableClick(bool value) => _bEnableClick = value;
    public void AddCloseIdString(int id, string text) => _closeIdDic[id] = text;
    public void RemoveCloseIdString(int id) => _closeIdDic.Remove(id);
    public void ClearCloseIDString() => _closeIdDic.Clear();

    // ---- Opening ----

    public virtual void Close() => PlayAnimation(false);

    void PlayAnimation(bool open)
    {
        if (maskClose) maskClose.Node.Active = open;
        if (open == pExpand) return;
        pExpand = open;
        onListDropDownClick?.Invoke(open);
        onAnimationBegin?.Invoke();
        OnAnimationBegin();
        _seqDropDown?.Kill();
        panel.Active = true;
        var seq = Tween.Sequence();
        if (arrow) seq.Append(arrow.TurnTo(open ? 0 : ClosedTurn, TurnTime));
        if (open) seq.Join(panel.ScaleTo(new Vector3(1, 1.1f, 1), .15f)).Append(panel.ScaleTo(1, .05f));
        else seq.Join(panel.ScaleTo(new Vector3(1, 0, 1), TurnTime));
        _seqDropDown = seq.OnComplete(() =>
        {
            panel.Active = pExpand;
            onAnimationEnd?.Invoke();
            OnAnimationEnd();
        });
    }

    protected virtual void OnAnimationBegin() { }
    protected virtual void OnAnimationEnd() { }
    protected override void OnDisposed() => _seqDropDown?.Kill();
}
