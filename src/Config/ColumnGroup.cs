namespace Table;

public static class ColumnGroup
{
    /// <summary>The element that stands at the key's position in the key list; the default when the key is not listed.</summary>
    public static V Pick<V>(this List<int> keys, V[] values, int key) => keys.IndexOf(key) is >= 0 and var i ? values[i] : default;
}
