using System.Numerics;
using static Yunfan.Game.CityDefines;

namespace Yunfan.Game;

/// <summary>
/// A car or a citizen on the roads of the player's city. It goes from grid to grid, often turns where it can, and never stands long.
/// </summary>
public class CarAI : Component
{
    SpriteRenderer _sprite;
    CityNPCConfigVo _npcConfigVo;
    Vector2Int _curPosGridCoord, _nextPosGridCoord;
    EAIMoveDir _dirType = EAIMoveDir.U;
    bool _isMove;
    float _speed, _updateFrameInterval, _curFrameTime, _way;
    int _index;

    static RoadSystem Roads => RoadSystem.Instance;

    public void Init(Vector2Int gridCoord, TableCityNpc row)
    {
        var config = CityMapConfig.Instance;
        (_sprite, _npcConfigVo) = (Node.GetInChildren<SpriteRenderer>(), config.GetCityNPCConfig(row.id));
        (_updateFrameInterval, _speed) = (row.frameInterval, row.speed * config.pBasicConfigVo.pCityNPCAnimInfo.pMoveSpeed);
        (_curPosGridCoord, _nextPosGridCoord) = (gridCoord, gridCoord);
        LCItem.Sort(_sprite, LCModel.Instance.pPlayerCityVo.pBasicSortingOrder, config.pBasicConfigVo.pRefugeeSortingOrderInfo.pOnRoad);
        config.pBasicConfigVo.pCityNPCAnimInfo.Bob(Node);
        Place();
        Show();
    }

    protected override void OnFrame()
    {
        if (_npcConfigVo == null || !_isMove && !SetOut()) return;
        _curFrameTime += Clock.Delta;
        if (_curFrameTime >= _updateFrameInterval)
        {
            _curFrameTime -= _updateFrameInterval;
            _index = (_index + 1) % Math.Max(1, _npcConfigVo.pFlipbookCount);
            Show();
        }
        _way += _speed * Clock.Delta;
        Place();
    }

    /// <summary>Chooses where to go from here. Whoever has lost the road under him goes on at the next one.</summary>
    bool SetOut()
    {
        if (!Roads.IsValidPos(_curPosGridCoord))
        {
            _curPosGridCoord = _nextPosGridCoord = Roads.GetNearWayPoint(_curPosGridCoord);
            Place();      // that road may be a single grid, from which nobody sets out
        }
        // In a city without roads there is nowhere to stand.
        _sprite.Enabled = Roads.IsValidPos(_curPosGridCoord);
        var next = Roads.RandomTargetPos(_curPosGridCoord, out var dir, _dirType);
        if (next == RoadSystem.NoValidPos) return false;
        (_nextPosGridCoord, _dirType, _isMove, _way) = (next, dir, true, 0);
        Show();
        return true;
    }

    void Place()
    {
        var city = LCModel.Instance.pPlayerCityVo;
        Vector2 from = city.GetLocalPosByGridCoord(_curPosGridCoord), to = city.GetLocalPosByGridCoord(_nextPosGridCoord);
        float length = Vector2.Distance(from, to);
        if (_way < length) Node.LocalPosition = new(Vector2.Lerp(from, to, _way / length), 0);
        else
        {
            Node.LocalPosition = new(to, 0);
            if (_isMove) Arrive(length);
        }
    }

    /// <summary>Straight on where the road does, but at every other side road it may turn.</summary>
    void Arrive(float length)
    {
        _curPosGridCoord = _nextPosGridCoord;
        var ahead = RoadSystem.GetMoveNext(_dirType, _curPosGridCoord);
        var (l, r) = RoadSystem.GetVeerDir(_dirType);
        bool canTurn = Roads.IsValidPos(RoadSystem.GetMoveNext(l, _curPosGridCoord)) || Roads.IsValidPos(RoadSystem.GetMoveNext(r, _curPosGridCoord));
        _isMove = Roads.IsValidPos(ahead) && !(canTurn && SharedRandom.Range(0, 2) == 1);
        if (_isMove) (_nextPosGridCoord, _way) = (ahead, _way - length);
    }

    void Show()
    {
        _sprite.Sprite = _npcConfigVo.GetSpriteByDir(EAIMoveDirToEDir(_dirType), _index, out bool flip);
        _sprite.FlipX = flip;
    }
}
