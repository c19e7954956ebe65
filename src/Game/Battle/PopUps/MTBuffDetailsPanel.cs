namespace Yunfan.Game;

/// <summary>The buffs of a unit or of the board, in words.</summary>
public sealed class MTBuffDetailsPanel : Component
{
    const int RES_ID_BUFF_TIP_ITEM = 101003;

    /// <summary>The heading above the rows.</summary>
    public float _basicHeight = 70;
    /// <summary>Without any buff it says so, and does not hide.</summary>
    public bool _forceDisplay = true;

    readonly AssetPoolHelper _assetPool = new();

    public float GetHeight() => Node.Active ? Box.Height : 0;

    /// <param name="smID">Below 1 for the board.</param>
    public void SetData(int smID)
    {
        List<MTBuffVo> buffs = [];
        if (smID < 1) MTMgr.Instance.pBuffMgr.GetBuffVoListOnBoard(false, buffs);
        else MTMgr.Instance.pBuffMgr.GetBuffVoListBySMID(smID, false, buffs);
        Node.Active = buffs.Count > 0 || _forceDisplay;

        foreach (var shown in Node.Children) _assetPool.SaveObjToPool(shown);
        float height = _basicHeight;
        foreach (var buff in buffs.DefaultIfEmpty())
        {
            _assetPool.GetObjFromPool(RES_ID_BUFF_TIP_ITEM, Node, null, out MTBuffTipItem row);
            row.SetData(buff);
            row.Box.AnchoredPosition = new(0, -height);
            height += row.Box.Height;
        }
        Box.Height = height;
    }
}

/// <summary>One row of the list, as high as its text needs.</summary>
public sealed class MTBuffTipItem : Component
{
    const float LeastHeight = 54, Margin = 10;

    public Image _imgIcon, _imgNothing;
    public Label _textDesc;

    /// <summary>Null says that there is no buff.</summary>
    public void SetData(MTBuffVo buff)
    {
        (_imgIcon.Node.Active, _imgNothing.Node.Active) = (buff != null, buff == null);
        if (buff != null) _imgIcon.Sprite = SpriteManager.GetPersonBuffIcon(buff.pConfig.pTableData.iconID);
        _textDesc.Text = buff == null ? "无" : Describe(buff);
        Box.Height = Math.Max(LeastHeight, _textDesc.PreferredHeight + Margin);
    }

    static string Describe(MTBuffVo buff)
    {
        List<string> state = [];
        if (!buff.pEternal) state.Add($"剩余回合: <color=#FFE631>{buff.GetRemainTurn()}</color>");
        if (buff.pBuffCount >= 1) state.Add($"当前层数: <color=#FFE631>{buff.pBuffCount}</color>");
        return $"【{buff.GetName()}】：{buff.GetDesc()}" + (state.Count > 0 ? $" ({string.Join(", ", state)})" : "");
    }
}

/// <summary>The head of a unit's pop-up: its name and numbers.</summary>
public sealed class MTBuffTipUITopInfoCtrl : Component
{
    public Node _objPersonInfo, _objGroundInfo, _objAtkRemainTurn;
    public Image _imgElement;
    public Label _textName, _textAtk, _textHP, _textMaxHP, _textAtkRemainTurn;
    public MiscStars _stars;

    /// <summary>An id that names no unit shows the board's heading.</summary>
    public void SetData(long uuid)
    {
        var unit = MTMgr.Instance.GetEntityByUUID(uuid);
        _objPersonInfo.Active = unit;
        if (_objGroundInfo) _objGroundInfo.Active = !unit;
        if (!unit) return;

        var data = unit.GetEntityVo();
        _textName.Text = data.GetName();
        _imgElement.Sprite = data.pElementID > 0 ? SpriteManager.GetPersonType(data.pElementID) : null;
        _stars.Node.Active = data.pStar >= 1;
        if (data.pStar >= 1) _stars.SetPersonStar(data.pStar);
        (_textAtk.Text, _textHP.Text, _textMaxHP.Text) = ($"{data.pAtk}", $"{data.pHP}", $"/{data.pMaxHP}");
        float end = _textHP.Box.AnchoredPosition.X + Math.Min(_textHP.PreferredWidth, _textHP.Box.Width);
        _textMaxHP.Box.AnchoredPosition = _textMaxHP.Box.AnchoredPosition with { X = end };
        _objAtkRemainTurn.Active = unit is MTMonsterItem && data.IsHasAct();
        _textAtkRemainTurn.Text = $"{data.pCurAct}";
    }
}
