using System.Numerics;

namespace Yunfan.Game;

/// <summary>A floating text to show.</summary>
/// <param name="pID">Its style in HPChange.xml.</param>
/// <param name="pSMID">The battle unit that it belongs to, or 0.</param>
/// <param name="pVal">It is shown without its sign.</param>
/// <param name="pSpecificSprite">Takes the place of the style's picture.</param>
public readonly record struct HPChangeContext(Vector3 pBeginPos, int pID, int pSMID, long pVal, int pSortingOrder, Sprite pSpecificSprite = null);

/// <summary>Numbers and words that rise and fade: hits and heals in a battle, finds at sea.</summary>
public class HPChangeMgr : Proxy<HPChangeMgr>
{
    HPChangeCtrl _uiCtrl;

    /// <summary>Raised for every text that will be shown.</summary>
    public event Action<HPChangeContext> Created;

    /// <summary>The texts that are shown or wait for their turn.</summary>
    public IReadOnlyList<HPChangeItem> pItems => _uiCtrl ? _uiCtrl.pItems : [];

    public override void OnReset() => Clear();
    public override void OnDestroy() => Clear();

    /// <summary>An id without a style shows nothing.</summary>
    public void CreateHPChange(HPChangeContext context)
    {
        if (context.pID < 1 || HPChangeConfig.Instance.GetHpChangeConfigVo(context.pID) is not { } style) return;
        if (!_uiCtrl && UIManager.Instance.mUIRoot is { Alive: true } root) _uiCtrl = UIManager.StretchedNode("HPChange", root).Add<HPChangeCtrl>();
        if (!_uiCtrl) return;
        _uiCtrl.Add(context, style);
        Created?.Invoke(context);
    }

    public bool IsHPChangeRunning(int id) => pItems.Any(item => item.GetHPChangeID() == id);

    public void Clear()
    {
        if (_uiCtrl) _uiCtrl.Clear();
    }
}
