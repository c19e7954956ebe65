namespace Yunfan.Game;

/// <summary>Shows one section at a time with two panels that take turns. The new one comes from the side on which its tab lies.</summary>
public sealed class TabSwipeManager : Component
{
    public int count = 2;
    public TabSwipeBase pageA;
    /// <summary>A copy of the first when not set.</summary>
    public TabSwipeBase pageB;
    public bool bAutoChangeName;
    public string showName = "show", hideName = "hide";

    TabSwipeBase _showPage, _hidePage;
    int _index;

    public void Init(params object[] args)
    {
        if (pageA && !pageB)
        {
            var copy = pageA.Node.Copy(pageA.Node.Parent);
            copy.Active = false;
            pageB = copy.Get<TabSwipeBase>();
        }
        (_showPage, _hidePage, _index) = (pageA, pageB, 0);
        pageA?.OnInit(0, args);
        pageB?.OnInit(1, args);
    }

    public void UnInit()
    {
        if (pageA) pageA.OnUninit();
        if (pageB) pageB.OnUninit();
    }

    public TabSwipeBase GetPage() => _showPage;
    public void SetCount(int value) => count = Math.Max(value, 2);

    public void SetPage(int index, bool bForce, params object[] args)
    {
        if (!bForce)
        {
            if (index == _index) return;
            (_showPage, _hidePage) = (_hidePage, _showPage);
            if (bAutoChangeName && showName != "" && hideName != "") (_showPage.Node.Name, _hidePage.Node.Name) = (showName, hideName);
            if (index < _index)
            {
                _showPage.PlaySwipeInLR();
                _hidePage.PlaySwipeOutLR();
            }
            else
            {
                _showPage.PlaySwipeInRL();
                _hidePage.PlaySwipeOutRL();
            }
        }
        _index = index;
        _showPage.OnShow(index, args);
    }

    public void PrevPage(params object[] args)
    {
        _index = 1;
        SetPage(0, false, args);
    }

    public void NextPage(params object[] args)
    {
        _index = 0;
        SetPage(1, false, args);
    }
}
