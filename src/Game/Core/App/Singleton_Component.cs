namespace Yunfan.Game;

/// <summary>
/// One component of a kind, found in the scenes or made on a node of its own that lives on across them. Null once the program quits.
/// </summary>
public abstract class Singleton_Component<T> : Component where T : Singleton_Component<T>, new()
{
    static T _instance;

    public static T Instance
    {
        get
        {
            if (App.Quitting) return null;
            if (!_instance) _instance = Scene.Find<T>(inactive: true) ?? new Node($"(singleton) {typeof(T).FullName}", Scene.Keep).Add<T>();
            return _instance;
        }
    }
}
