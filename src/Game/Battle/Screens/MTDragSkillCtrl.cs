using System.Numerics;

namespace Yunfan.Game;

/// <summary>The curved line from a hero's card to his aim, and the skill's marker at its end.</summary>
public sealed class MTDragSkillCtrl : Component
{
    /// <summary>Stands at the aim and carries the marker.</summary>
    public Node _tsfParent;
    public Line _lineRenderer;
    public Color _validColor = Color.White, _invalidColor = Color.White;

    readonly AssetPoolHelper _assetPoolHelper = new();
    Node _curObj;
    int _curObjResID;

    public void SetSortingOrder(int order)
    {
        Node.SortAt(order);
        _lineRenderer.SortingOrder = order;
    }

    public void SetEnable(bool enable) => Node.Active = enable;
    public void SetFingerWorldPos(Vector3 worldPos) => _tsfParent.Position = worldPos;
    public void SetLineColor(bool hasTarget) => _lineRenderer.Color = hasTarget ? _validColor : _invalidColor;
    public void SetLineHide() => _lineRenderer.Node.Active = false;

    /// <summary>A resource id below 1 shows no marker.</summary>
    public void SetSkillResource(int resID, Vector3 offset)
    {
        if (resID == _curObjResID) return;
        _assetPoolHelper.SaveObjToPool(_curObj);
        (_curObj, _curObjResID) = (null, resID);
        if (resID > 0) _assetPoolHelper.GetObjFromPool(resID, _tsfParent, null, out _curObj);
        if (_curObj) _curObj.LocalPosition = offset;
    }

    /// <summary>The line eases out towards its end, bows upwards the more the longer it is, and leans away from the middle of the screen.</summary>
    public void SetLineShow(Vector3 begin, Vector3 end)
    {
        var shape = MTConfig.Instance.pBasicConfig.pDragSkillInfo;
        int count = Math.Max(shape.pPointCount, 2);
        if (_lineRenderer.Points.Length != count) _lineRenderer.Points = new Vector2[count];
        var way = (end - begin).AsVector2();
        var across = way == default ? default : Vector2.Normalize(new(way.Y, -way.X));
        var bow = across * (shape.pWindLen * begin.X * shape.pWindDirStrength) + new Vector2(0, shape.pHeightLen + way.Length() * shape.pHeightRatio);
        for (int i = 0; i < count; i++)
        {
            float angle = MathF.PI * i / (count - 1);
            _lineRenderer.Points[i] = begin.AsVector2() + way * MathF.Sin(angle / 2) + bow * MathF.Sin(angle);
        }
        _lineRenderer.Node.Active = true;
    }
}
