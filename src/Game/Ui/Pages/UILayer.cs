namespace Yunfan.Game;

/// <summary>
/// One row of the layer table: a stack of pages with a range of sorting orders. A pile page covers what lies below it; covered pages
/// and layers are switched off and come back when it goes.
/// </summary>
public class UILayer
{
    public readonly int index;
    public readonly int StartPanelDepth;
    public readonly TableUILayer table;
    public readonly Node transform;
    /// <summary>The parent of the pages. Hiding the layer switches it off.</summary>
    public readonly Node uiStackTransform;
    public readonly List<UIPage> StackList = [];

    /// <summary>A pile page lies in a higher layer.</summary>
    public bool UpLayerHasMutex { get; private set; }
    /// <summary>What can be seen of the layer ends at a pile page.</summary>
    public bool HasPile { get; private set; }

    public UILayer(int index, int startDepth, TableUILayer table, Node node)
    {
        (this.index, StartPanelDepth, this.table, transform) = (index, startDepth, table, node);
        uiStackTransform = UIManager.StretchedNode("UIlist", node);
        transform.Active = false;
    }

    static UILayer[] Layers => UIManager.Instance.LayerArray;

    static bool IsPile(UIPage page) => page.table.pileType == 1;

    /// <summary>A pile page lies above this one. A pop-up above it does not count: the page may be waiting for just that to close.</summary>
    public bool IsBuried(UIPage page) => StackList.FindLastIndex(IsPile) > StackList.IndexOf(page);

    // ---- Taking a page in ----

    public void PushUIPage(UIPage ui, bool bCheckMutexed)
    {
        if (StackList.Contains(ui)) return;
        PushStack(ui, bCheckMutexed);
        transform.Active = true;
    }

    void PushStack(UIPage ui, bool bCheckMutexed)
    {
        StackList.Add(ui);
        ui.SetStackIndex(StackList.Count - 1);
        if (bCheckMutexed) CheckMutexed(ui);
    }

    void CheckMutexed(UIPage ui)
    {
        if (UpLayerHasMutex)
        {
            ui.SetCovered(true);
            ui.OnMutexed();
            return;
        }
        if (!IsPile(ui)) return;
        int below = StackList.Count - 2;
        HasPile = true;
        for (int i = index - 1; i >= 0; i--)
        {
            Layers[i].Cover();
            if (Layers[i].HasPile) break;
        }
        if (table.autoPileSort == 1) SetMutexed(ui, below);
    }

    void Cover()
    {
        UpLayerHasMutex = true;
        if (table.mutexed != 1 || !uiStackTransform.Active) return;
        Animator.Hold(() => uiStackTransform.Active = false);
        foreach (var page in StackList.ToArray()) page.OnMutexed();
    }

    /// <summary>Hides or closes the pages below the new one, down to the next pile page.</summary>
    void SetMutexed(UIPage target, int lastIndex)
    {
        int removed = -1;
        for (int i = lastIndex; i >= 0 && target.activeSelf; i--)
        {
            var page = StackList[i];
            if (page.table.pileMutexed == 1)
            {
                page.SetCovered(true);
                page.OnMutexed();
            }
            else if (page.table.pileMutexed == 0)
            {
                StackList.RemoveAt(i);
                UIManager.Instance.ClosePage(page.ID, RemoveFromLayer: false);
                removed = i;
            }
            if (IsPile(page)) break;
        }
        if (removed >= 0) Renumber(removed);
    }

    // ---- Letting a page go ----

    /// <summary>Not by its id: the page that gets the focus now may just have opened the same one anew.</summary>
    public void RemoveUIPage(UIPage page)
    {
        int place = StackList.IndexOf(page);
        if (place < 0) return;
        StackList.RemoveAt(place);
        Renumber(place);
        UpStack();
    }

    void Renumber(int from)
    {
        for (int i = from; i < StackList.Count; i++) StackList[i].SetStackIndex(i);
    }

    /// <summary>Shows again what the page that went had covered: this layer's pages and, without a pile page, the layers below.</summary>
    void UpStack()
    {
        StackList.RemoveAll(p => !p.sceneNode);
        if (UpLayerHasMutex)
        {
            // Still covered from above. Whoever uncovers this layer must know how far it can be seen.
            HasPile = StackList.Exists(IsPile);
            return;
        }
        HasPile = ReleaseMutexed(StackList.Count - 1);
        for (int i = index - 1; i >= 0 && !HasPile; i--)
        {
            Layers[i].Uncover();
            if (Layers[i].HasPile) break;
        }
    }

    void Uncover()
    {
        UpLayerHasMutex = false;
        if (!uiStackTransform.Active)
        {
            foreach (var page in StackList.ToArray()) page.OnReleaseMutexed();
            Animator.Hold(() => uiStackTransform.Active = true);
        }
        // A pile page of this layer may have gone while the layer was covered: what it had hidden comes back now.
        HasPile = false;
        foreach (var page in Enumerable.Reverse(StackList).ToArray())
        {
            page.SetCovered(false);
            HasPile = IsPile(page);
            if (HasPile) break;
        }
    }

    /// <summary>Shows the pages from this one down to the next pile page. True when there is one.</summary>
    bool ReleaseMutexed(int lastIndex)
    {
        foreach (var page in StackList.Take(lastIndex + 1).Reverse().ToArray())
        {
            page.OnReleaseMutexed();
            page.SetCovered(false);
            if (IsPile(page)) return true;
        }
        return false;
    }
}
