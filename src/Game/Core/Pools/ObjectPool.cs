namespace Yunfan.Game;

/// <summary>
/// Keeps free instances for reuse; the one given back last is handed out first. Give back what you took exactly once and do not touch
/// it afterwards: the pool does not check.
/// </summary>
public class ComponentObjectPool<T>(Func<T> m_actionCreate, Action<T> m_ActionOnGet = null, Action<T> m_ActionOnRelease = null)
{
    readonly Stack<T> m_Stack = new();

    /// <summary>How many instances this pool has made.</summary>
    public int countAll { get; private set; }
    public int countInactive => m_Stack.Count;
    public int countActive => countAll - countInactive;

    public T Get()
    {
        if (!m_Stack.TryPop(out var element))
        {
            element = m_actionCreate();
            countAll++;
        }
        m_ActionOnGet?.Invoke(element);
        return element;
    }

    public void Release(T element)
    {
        m_ActionOnRelease?.Invoke(element);
        m_Stack.Push(element);
    }
}

/// <summary>A pool that makes its instances itself.</summary>
public class ObjectPool<T>(Action<T> m_ActionOnGet = null, Action<T> m_ActionOnRelease = null)
    : ComponentObjectPool<T>(static () => new(), m_ActionOnGet, m_ActionOnRelease) where T : class, new();
