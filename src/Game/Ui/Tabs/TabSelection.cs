using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// A bar of tabs. The page sets <see cref="clickDelegate"/>, which hears of every click, and selects its first tab itself:
/// <see cref="SetTabIndex"/> calls nobody.
/// </summary>
public sealed class TabSelection : Component
{
    /// <summary>A click on the selected tab pops it again.</summary>
    public bool repeatAnimation = true;
    /// <summary>The tabs; those below the node when none are named.</summary>
    public List<TabHelper> tabList = [];
    /// <summary>A click on the selected tab takes the selection away.</summary>
    public bool _allowEmptySelect;
    public float _animTextBeginScale, _animTextMaxScale = 1.2f, _animTextEndScale = 1;
    public float _animTextAnimTime1 = .1f, _animTextAnimTime2 = .07f, _animTextAnimTime3 = .1f, _animTextAnimTime4 = .04f;
    public bool _bEnableClick = true;

    readonly Dictionary<int, string> _closeIdDic = [];
    bool prepared;

    /// <summary>Gets the selected tab after every click, also when the click changed nothing; -1 is none.</summary>
    public Action<int> clickDelegate;

    public int m_currentTab { get; private set; } = -1;

    protected override void OnCreated() => Prepare();

    void Prepare()
    {
        if (prepared) return;
        prepared = true;
        if (tabList.Count == 0) tabList = Node.GetAllInChildren<TabHelper>(inactive: true);
        for (int i = 0; i < tabList.Count; i++) Listen(tabList[i], i);
    }

    void Listen(TabHelper tab, int index)
    {
        if (tab && tab.Button) tab.Button.onClickEvent += () => OnTabClick(index);
    }

    // ---- Selection ----

    public int GetTabIndex() => m_currentTab;

    public TabHelper GetTabHelper(int index)
    {
        Prepare();
        return (uint)index < tabList.Count ? tabList[index] : null;
    }

    /// <summary>Selects a tab. False when nothing changed; a closed tab says why.</summary>
    public bool SetTabIndex(int tab, bool bForce = false)
    {
        if (RefuseClosed(tab)) return false;
        Prepare();
        bool same = tab == m_currentTab && !bForce;
        if (_allowEmptySelect) return Select(same ? -1 : tab);
        return !same && (uint)tab < tabList.Count && Select(tab);
    }

    /// <summary>The same for any number; selecting the selected tab takes the selection away.</summary>
    public bool SetTabIndexIgnoreEmptyCheck(int tab, bool bForce = false)
    {
        Prepare();
        return !RefuseClosed(tab) && Select(tab == m_currentTab && !bForce ? -1 : tab);
    }

    bool RefuseClosed(int tab)
    {
        if (_closeIdDic.TryGetValue(tab, out var why)) TipsUIManager.Instance.Show(why);
        return why != null;
    }

    bool Select(int tab)
    {
        m_currentTab = tab;
        for (int i = 0; i < tabList.Count; i++)
            if (tabList[i]) tabList[i].SetSelect(i == tab);
        return true;
    }

    public void OnTabClick(int index)
    {
        if (!_bEnableClick) return;
        bool changed = SetTabIndex(index);
        if ((changed || repeatAnimation) && GetTabHelper(index) is { } tab) Pop(tab);
        clickDelegate?.Invoke(m_currentTab);
    }

    void Pop(TabHelper tab)
    {
        if (tab.rectTransformText is { Alive: true } text)
        {
            text.KillTweens();
            text.LocalScale = new(_animTextBeginScale, 1, 1);
            Tween.Sequence().Append(To(_animTextMaxScale, _animTextAnimTime1)).Append(To(_animTextEndScale, _animTextAnimTime2))
                .Append(To(_animTextMaxScale, _animTextAnimTime3)).Append(To(_animTextEndScale, _animTextAnimTime4));

            Tween To(float width, float seconds) => text.ScaleTo(new Vector3(width, 1, 1), seconds);
        }
        else if (tab.rectTransformIcon is { Alive: true } icon)
        {
            icon.LocalScale = Vector3.One;
            Tween.Sequence().Append(icon.ScaleTo(.85f, .1f)).Append(icon.ScaleTo(1, .07f));
        }
    }

    // ---- What may be clicked ----

    public void SetEnableClick(bool on) => _bEnableClick = on;

    /// <summary>Closes a tab: a click on it only shows this text.</summary>
    public void AddCloseIdString(int tab, string message)
    {
        _closeIdDic[tab] = message;
        ShowPadlock(tab, true);
    }

    public void RemoveCloseIdString(int tab)
    {
        _closeIdDic.Remove(tab);
        ShowPadlock(tab, false);
    }

    void ShowPadlock(int index, bool shown)
    {
        var tab = GetTabHelper(index);
        if (tab && tab.padlock) tab.padlock.Active = shown;
    }

    /// <summary>Asked at every release of a tab, for the seconds that it then rests.</summary>
    public void SetButtonCheckCDCallback(Func<float> callback)
    {
        Prepare();
        foreach (var tab in tabList)
            if (tab && tab.Button) tab.Button.onCheckCDCallback = callback;
    }

    // ---- Tabs made by code ----

    public void AddTab(TabHelper tabHelper, int i, bool bForce = false)
    {
        Prepare();
        while (tabList.Count <= i) tabList.Add(null);
        if (tabList[i] && !bForce) return;
        tabList[i] = tabHelper;
        Listen(tabHelper, i);
    }

    public void PushTab(TabHelper tabHelper) => AddTab(tabHelper, tabList.Count);

    public void ClearTab()
    {
        foreach (var tab in tabList)
            if (tab && tab.Button) tab.Button.onClickEvent = null;
        tabList.Clear();
        prepared = true;
    }
}
