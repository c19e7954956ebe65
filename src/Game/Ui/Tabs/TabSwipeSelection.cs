using System.Numerics;

namespace Yunfan.Game;

/// <summary>A bar of tabs whose highlight slides to the selected one while the labels change their colours.</summary>
public sealed class TabSwipeSelection : Component
{
    /// <summary>A click on the selected tab pops it again.</summary>
    public bool repeatAnimation = true;
    public Color defaultColor = Color.White, selectColor = Color.White;
    public float _sliderTime = .2f;
    public Ease _sliderEaseType;
    public bool _jellyAnim = true;
    /// <summary>The tabs change their looks when the highlight has arrived, not when it leaves.</summary>
    public bool _btnSwitchAfterAnim = true;
    public Node sliderTransform;
    public List<ButtonScaler> tabList = [];
    public List<Label> textList = [];

    readonly Dictionary<int, string> _closeIdDic = [];
    bool _firstSelect = true, prepared;
    Tween _seq;

    /// <summary>Gets the selected tab after every click.</summary>
    public Action<int> onIndexChange;

    public int m_currentTab { get; private set; } = -1;

    protected override void OnCreated() => Prepare();

    void Prepare()
    {
        if (prepared) return;
        prepared = true;
        for (int i = 0; i < tabList.Count; i++)
        {
            int index = i;
            if (tabList[i]) tabList[i].onClick = () => OnTabClick(index);
        }
    }

    public int GetTabIndex() => m_currentTab;
    public Node GetTabSceneNode(int index) => (uint)index < tabList.Count ? tabList[index]?.Node : null;
    public Vector3 GetTabPos(int index) => (GetTabSceneNode(index) ?? GetTabSceneNode(0))?.Position ?? default;

    public void AddCloseIdString(int tab, string message) => _closeIdDic[tab] = message;
    public void RemoveCloseIdString(int tab) => _closeIdDic.Remove(tab);
    public void ClearCloseIDString() => _closeIdDic.Clear();

    public bool SetTabIndex(int tab)
    {
        if (_closeIdDic.TryGetValue(tab, out var why))
        {
            TipsUIManager.Instance.Show(why);
            return false;
        }
        Prepare();
        if (tab == m_currentTab || GetTabSceneNode(tab) is not { } target) return false;
        m_currentTab = tab;
        if (!_btnSwitchAfterAnim) Switch();
        _seq?.Kill();
        var seq = Tween.Sequence();
        _seq = seq.SetUnscaled();
        if (sliderTransform) seq.Append(sliderTransform.Box.SlideTo(target.Box.AnchoredPosition, _sliderTime, _sliderEaseType));
        for (int i = 0; i < textList.Count; i++)
            if (textList[i]) seq.Join(textList[i].ColorTo(i == tab ? selectColor : defaultColor, _sliderTime, _sliderEaseType));
        if (_btnSwitchAfterAnim) seq.OnComplete(Switch);
        if (!_firstSelect && tab < textList.Count) Jelly(target);
        _firstSelect = false;
        return true;
    }

    void Switch()
    {
        for (int i = 0; i < tabList.Count; i++)
            if (tabList[i] is ButtonScalerSwitch { Alive: true } tab) tab.SetSwitchIndex(i == m_currentTab ? 1 : 0);
    }

    public void OnTabClick(int index)
    {
        bool changed = SetTabIndex(index);
        if ((changed || repeatAnimation) && _jellyAnim && GetTabSceneNode(index) is { } tab) Jelly(tab);
        onIndexChange?.Invoke(m_currentTab);
    }

    static void Jelly(Node tab)
    {
        tab.KillTweens();
        tab.LocalScale = new(0, 1, 1);
        var seq = Tween.Sequence();
        seq.SetOwner(tab);
        foreach (var (width, seconds) in new[] { (1.2f, .1f), (1, .07f), (1.2f, .1f), (1, .04f) })
            seq.Append(tab.ScaleTo(new Vector3(width, 1, 1), seconds));
    }
}
