namespace Yunfan.Game;

/// <summary>One lazily made instance of a plain class, for as long as the program runs.</summary>
public abstract class Singleton_Object<T> where T : class, new()
{
    static readonly Lock lockHelper = new();
    static T m_Instance;

    protected Singleton_Object()
    {
        if (m_Instance != null) throw new InvalidOperationException("Can't create singleton instance more than once.");
    }

    public static T Instance
    {
        get
        {
            if (m_Instance != null) return m_Instance;
            lock (lockHelper)
            {
                if (m_Instance != null) return m_Instance;
                m_Instance = new T();
                Singletons.Made(static () => m_Instance = null);
                return m_Instance;
            }
        }
    }
}
