namespace Yunfan.Engine;

/// <summary>Finds and calls the components that take a kind of pointer event.</summary>
static class Listeners
{
    /// <summary>The node itself or the nearest one above it that listens. Branches that are switched off from touching don't.</summary>
    public static Node Nearest<T>(Node node) where T : class
    {
        Node found = null;
        for (var n = node; n is not null; n = n.Parent)
        {
            if (found is null && Has<T>(n)) found = n;
            if (found is not null && n.Get<CanvasGroup>() is { Running: true } group)
            {
                if (!group.Interactable) found = null;
                else if (group.IgnoreParentGroups) return found;
            }
        }
        return found;
    }

    static bool Has<T>(Node node) where T : class
    {
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is T and Component { Running: true }) return true;
        return false;
    }

    /// <summary>Calls every listening component of the node. One that fails does not keep the others from hearing it.</summary>
    public static void Tell<T>(Node node, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        if (node is null) return;
        for (int i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not ({ Running: true } and T listener)) continue;
            // Not through Guard: a delegate bound to the listener would be allocated in every frame of a drag.
            try { call(listener, e); }
            catch (Exception error) { Log.Error(error, $"{listener.GetType().Name} as {typeof(T).Name} on {node.Path}"); }
        }
    }
}
