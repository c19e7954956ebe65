using System.Numerics;

namespace Yunfan.Game;

/// <summary>The row of hero cards: its slots and its pool.</summary>
public sealed class MTHeroAreaCtrl
{
    readonly AssetPoolHelper _assetPool = new();
    Node _tsfHeroPanel;
    float _slotWidth = 122, _heroSpace = 18;
    int _heroMaxCount = 5;

    /// <summary>The panel's layout may give a slot's width, height and gap, and the number of slots.</summary>
    public void Init(Node tsfHeroPanel)
    {
        _tsfHeroPanel = tsfHeroPanel;
        var sizes = tsfHeroPanel.Get<InfoHintFloatListCtrl>()?.pFloatValueList;
        if (sizes is [var width, ..]) _slotWidth = width;
        if (sizes is [_, _, var gap, ..]) _heroSpace = gap;
        if (tsfHeroPanel.Get<InfoHintIntListCtrl>()?.pIntValueList is [var count, ..]) _heroMaxCount = count;
    }

    public void DeInit()
    {
        _tsfHeroPanel = null;
        _assetPool.Clear();
    }

    /// <summary>A row with more heroes than it has slots shrinks to fit the screen.</summary>
    public float GetCardScale(int count) => Math.Min(1, (float)_heroMaxCount / Math.Max(count, 1));

    /// <summary>The row is centred on the panel. A formation always counts all slots; outside is beyond the right end.</summary>
    public Vector3 GetHeroPos(int index, int maxCount, bool bIsUseHeroFormation, bool initToScreenOutside)
    {
        int count = bIsUseHeroFormation || initToScreenOutside ? Math.Max(maxCount, _heroMaxCount) : maxCount;
        if (initToScreenOutside) index = count + 1;
        float step = (_slotWidth + _heroSpace) * GetCardScale(count);
        return _tsfHeroPanel.Position + new Vector3(step * (index - (count - 1) / 2f), 0, 0);
    }

    /// <summary>Null outside of a battle.</summary>
    public MTHeroItem GetHeroItemFromPool()
    {
        if (!_tsfHeroPanel) return null;
        _assetPool.GetObjFromPool(MTConfig.Instance.pBasicConfig.pResInfo.pHeroCardItem, _tsfHeroPanel, _tsfHeroPanel, out MTHeroItem hero);
        hero.GetData().ResetUUID();
        hero.Init(this);
        return hero;
    }

    public void SaveHeroItemToPool(MTHeroItem heroItem) => _assetPool.SaveObjToPool(heroItem.Node);
}
