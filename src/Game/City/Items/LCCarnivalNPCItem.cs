using System.Numerics;

namespace Yunfan.Game;

/// <summary>A small figure that walks a given way through the city, step by step, and is gone at its end.</summary>
public class LCCarnivalNPCItem : LCItem
{
    public enum E_Type { onTheBoard, moveToHome }

    const float MaxDelay = 10;

    public SpriteRenderer _spriteRenderer;

    CityNPCConfigVo _configVo;
    Vector2 _lastPos;
    E_Dir _lastDir;
    float _walkDis;
    int _flipIndex;
    Tween _seqDelay, _seqAnim, _seqMoveTo;

    static CityBasicConfigVo City => CityMapConfig.Instance.pBasicConfigVo;

    public void SetData(E_Type type, int npcID)
    {
        _configVo = CityMapConfig.Instance.GetCityNPCConfig(npcID);
        (_lastPos, _walkDis) = (LocalPos, 0);
        UpdateSprite(E_Dir.upRight, true);
        float scale = type == E_Type.onTheBoard ? _configVo.pRefugeeOnTheBoardScale : _configVo.pRefugeeMoveToHomeScale;
        _spriteRenderer.Node.LocalScale = new(scale, scale, 1);
        KillAll();
        // Not all of a crowd in step.
        _seqDelay = Tween.Sequence().Wait(LCModel.Instance.pRandomHelper.RangeFloat(0, MaxDelay))
            .Then(() => _seqAnim = City.pCityNPCAnimInfo.Bob(_spriteRenderer.Node)).SetUnscaled().SetOwner(Node);
    }

    public void SetSortingOrder(int sortingOrder) => Sort(_spriteRenderer, LCModel.Instance.pPlayerCityVo.pBasicSortingOrder, sortingOrder);

    /// <summary>Goes to where the way begins, then along it.</summary>
    public void PlayMoveTo(Vector2 beginPos, float beginTime, List<Vector2> pathList, float pathTime)
    {
        // Told from the island, which may sail meanwhile.
        Vector3 OnIsland(Vector2 world) => new(Node.Parent.ToLocal(world), 0);
        _seqMoveTo?.Kill();
        _seqMoveTo = Tween.Sequence()
            .Append(Node.MoveTo(OnIsland(beginPos), beginTime, Ease.Linear))
            .Then(() => SetSortingOrder(City.pRefugeeSortingOrderInfo.pOnRoad))
            .Append(Node.MoveAlong(pathList.ConvertAll(OnIsland), pathTime, Ease.Linear))
            .Then(Release).SetOwner(Node);
    }

    public override void Release()
    {
        KillAll();
        _seqMoveTo?.Kill();
        _configVo = null;
        base.Release();
    }

    void KillAll()
    {
        _seqDelay?.Kill();
        _seqAnim?.Kill();
    }

    protected override void OnFrame()
    {
        if (_configVo == null) return;
        var way = LocalPos - _lastPos;
        if (way == default) return;
        _lastPos = LocalPos;
        _walkDis += way.Length();
        UpdateSprite(CityMapConfig.GetSimpleDir(way), false);
    }

    /// <summary>The next picture, as soon as one step is done or the way turns.</summary>
    void UpdateSprite(E_Dir dir, bool bForce)
    {
        if (!bForce && dir == _lastDir && _walkDis < _configVo.pNextFlipPerDis) return;
        (_lastDir, _walkDis) = (dir, 0);
        _spriteRenderer.Sprite = _configVo.GetSpriteByDir(dir, _flipIndex, out bool flip);
        _spriteRenderer.FlipX = flip;
        _flipIndex = (_flipIndex + 1) % Math.Max(1, _configVo.pFlipbookCount);
    }
}
