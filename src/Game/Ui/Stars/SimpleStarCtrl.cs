namespace Yunfan.Game;

/// <summary>A plain row of stars, made of a dark and a lit node for each place.</summary>
public sealed class SimpleStarCtrl : Component
{
    public Node[] _darkStarList = [], _lightStarList = [];

    public void SetStar(int star)
    {
        for (int i = 0; i < _darkStarList.Length; i++)
            if (_darkStarList[i]) _darkStarList[i].Active = i >= star;
        for (int i = 0; i < _lightStarList.Length; i++)
            if (_lightStarList[i]) _lightStarList[i].Active = i < star;
    }
}
