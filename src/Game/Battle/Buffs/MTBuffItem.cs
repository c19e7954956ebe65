namespace Yunfan.Game;

/// <summary>The small icon of a buff, with its stacks and the turns that it still lasts.</summary>
public sealed class MTBuffItem : Component
{
    static readonly Color HelpsColor = Color.Parse("#5CC24E"), HarmsColor = Color.Parse("#F4625C");

    public Image _imgIcon, _imgRim;
    public Label _textStack, _textTurn;
    public Animator _animator;

    MTBuffVo _buff;
    int _shownTurn;

    /// <summary>An icon from the battle's pool; null when its resource is wrong.</summary>
    public static MTBuffItem Get(Node parent)
    {
        int resID = MTConfig.Instance.pBasicConfig.pResInfo.pBuffTinyItem;
        var node = MTMgr.Instance.pAssetResourceCtrl.GetObject(resID, parent);
        if (!node) BattleLog.Warn("三消 创建buff 组件获取失败");
        else if (node.Get<MTBuffItem>() is { } icon) return icon;
        BattleLog.Error($"三消 创建buff 组件失败，在资源ID【{resID}】中未找到脚本【MTBuffItem】");
        return null;
    }

    public void Release()
    {
        _buff = null;
        MTMgr.Instance.pAssetResourceCtrl.SaveObjToPool(Node);
    }

    public MTBuffVo GetData() => _buff;

    public void SetData(MTBuffVo buff, bool raycast)
    {
        _buff = buff;
        if (buff.TakeIconClip() is { } clip) _animator.Play(clip);
        _imgIcon.Sprite = SpriteManager.GetPersonBuffIcon(buff.pConfig.pTableData.iconID);
        _imgIcon.RaycastTarget = raycast;
        _imgRim.Color = buff.pIsDebuff ? HarmsColor : HelpsColor;
        _textStack.Text = buff.pBuffCount >= 1 ? $"×{buff.pBuffCount}" : "";
        _shownTurn = int.MinValue;
        OnTick();
    }

    /// <summary>Turns pass without a word to the icons.</summary>
    public void OnTick()
    {
        int turn = _buff.pEternal && !MTMgr.Instance.pBuffRemainTurnDebug ? -1 : _buff.GetRemainTurn();
        if (turn == _shownTurn) return;
        _shownTurn = turn;
        _textTurn.Text = turn < 0 ? "" : turn.ToString();
    }
}

/// <summary>A row of buff icons, on a unit's card or beside the board. It fills its parent from the left and wraps upwards.</summary>
public sealed class MTBuffTinyListHelper
{
    readonly List<MTBuffItem> _icons = [];
    readonly List<MTBuffVo> _buffs = [];

    public void SetData(bool board, int smID, bool showAll, Node parent, bool raycast)
    {
        var buffMgr = MTMgr.Instance.pBuffMgr;
        if (board) buffMgr.GetBuffVoListOnBoard(showAll, _buffs);
        else buffMgr.GetBuffVoListBySMID(smID, showAll, _buffs);
        KeepAtMost(_buffs.Count);
        while (_icons.Count < _buffs.Count && MTBuffItem.Get(parent) is { } icon)
        {
            Place(icon.Box, _icons.Count, parent.Box);
            _icons.Add(icon);
        }
        for (int i = 0; i < _icons.Count; i++)
        {
            _icons[i].SetData(_buffs[i], raycast);
            if (_buffs[i].pBoardBuff) buffMgr.RecordBoardBuffItem(_buffs[i].pBuffID, _icons[i]);
        }
    }

    static void Place(Box icon, int index, Box row)
    {
        var (line, column) = Math.DivRem(index, Math.Max((int)(row.Width / icon.Width), 1));
        icon.AnchoredPosition = icon.Size * new System.Numerics.Vector2(column + .5f, line + .5f);
    }

    public int pCount => _icons.Count;

    /// <summary>The height of the icons when they stand on each other.</summary>
    public float ColumnHeight => _icons.Sum(static icon => icon.Box.Height);

    public void OnTick()
    {
        foreach (var icon in _icons) icon.OnTick();
    }

    public void Clear() => KeepAtMost(0);

    void KeepAtMost(int count)
    {
        while (_icons.Count > count)
        {
            _icons[^1].Release();
            _icons.RemoveAt(_icons.Count - 1);
        }
    }
}
