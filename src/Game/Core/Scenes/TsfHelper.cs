namespace Yunfan.Game;

/// <summary>Finds nodes below one by "path/of/names". Null when there is no such node.</summary>
public class TsfHelper(Node obj)
{
    public Node FindObj(string path) => FindObj(obj, path);
    public T FindComponent<T>(string path) where T : class => FindComponent<T>(obj, path);

    public static Node FindObj(Node obj, string path) => obj ? obj.Find(path) : null;
    public static T FindComponent<T>(Node obj, string path) where T : class => FindObj(obj, path)?.Get<T>();
}
