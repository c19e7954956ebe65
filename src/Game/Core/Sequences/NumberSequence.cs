namespace Yunfan.Game;

/// <summary>Numbers in rising order, each with an id, and a search for the nearest one.</summary>
public class NumberSequence
{
    readonly List<(float Number, int Id)> _numberList = [];

    public int Count => _numberList.Count;
    public (float Number, int Id) this[int index] => _numberList[index];

    public void Clear() => _numberList.Clear();

    /// <summary>Appends the pair, unless the equal numbers at the end hold it already.</summary>
    public void FastAdd(float number, int id)
    {
        for (int i = Count - 1; i >= 0 && _numberList[i].Number == number; i--)
            if (_numberList[i].Id == id) return;
        _numberList.Add((number, id));
    }

    /// <summary>The index of the entry nearest to the number; -1 when there is none.</summary>
    public int FindNearestNumberToIndex(float number)
    {
        int low = 0, high = Count, middle = -1;
        while (low < high)
        {
            middle = (low + high) / 2;
            float found = _numberList[middle].Number;
            if (found == number) return middle;
            if (number < found) high = middle;
            else low = middle + 1;
        }
        // The search ends beside the number: one of the neighbours may be nearer, and on a tie it stays.
        if (middle > 0 && Distance(middle - 1) < Distance(middle)) return middle - 1;
        if (middle >= 0 && middle < Count - 1 && Distance(middle + 1) < Distance(middle)) return middle + 1;
        return middle;

        float Distance(int i) => Math.Abs(_numberList[i].Number - number);
    }
}
