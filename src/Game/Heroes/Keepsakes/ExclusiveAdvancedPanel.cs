namespace Yunfan.Game;

/// <summary>The tab on which a keepsake swallows others from the bag.</summary>
public class ExclusiveAdvancedPanel : AdvancePreviewView
{
    public PropItem curItem, targetItem;
    public Label curName, curStar, targetStar, hp, attack, btnTest;
    public ExpandTipsCircularScrollView itemList;
    public ButtonScaler btnAdvanced;
    public Node successTips;

    EquipVo _willUpStarEquipVo;
    PersonVo _personVo;
    List<EquipVo> _equipVoList = [];
    MaterialChoice choice;
    int addHpPresetValue, addAttackPresetValue;

    public void Init(EquipVo keepsake, PersonVo wearer)
    {
        (_willUpStarEquipVo, _personVo) = (keepsake, wearer);
        btnAdvanced.onClick = OnBtnAdvancedClick;
        itemList.Init(NormalCallback, ClickCellCallBack);
        SetData();
    }

    public void OnAdvanced(bool levelRose)
    {
        var (hpGain, attackGain) = (addHpPresetValue, addAttackPresetValue);
        SetData();
        successTips.PlayAgain();
        if (levelRose) UIManager.Instance.OpenPage(nameof(ExclusiveItemUpLevelEfficUI), _willUpStarEquipVo, hpGain, attackGain);
    }

    void SetData()
    {
        var target = _willUpStarEquipVo;
        choice = new(Advancement.OfKeepsakes, target.rank, target.level, target.upLevelExp);
        _equipVoList =
        [
            .. from keepsake in BagConfig.Instance.GetItemListByDic()
               where keepsake != target
               orderby keepsake.rank, keepsake.level descending, keepsake.Config.id descending
               select keepsake,
        ];
        itemList.ShowList(_equipVoList.Count);
        NoMaterials.Active = _equipVoList.Count == 0;
        curItem.SetData(target.Config, 1, true);
        curItem.SetEquipInfoByItemId((int)target.Config.id);
        targetItem.SetData(target.Config, 1, false);
        targetItem.SetEquipInfoByItemId((int)target.Config.id);
        curName.Text = target.Config.name;
        curStar.Text = $"lv.{target.level}";
        hp.Text = target.hp.ToString();
        attack.Text = target.attack.ToString();
        btnTest.Text = choice.Now.IsTop ? "已满阶" : "进阶";
        Preview();
    }

    void Preview()
    {
        var next = KeepsakeRules.Values(_willUpStarEquipVo.Config.tableData, choice.Outcome.Level);
        (addHpPresetValue, addAttackPresetValue) = (next.Hp - _willUpStarEquipVo.hp, next.Attack - _willUpStarEquipVo.attack);
        targetStar.Text = $"lv.{choice.Outcome.Level}";
        ShowPreview(choice, addHpPresetValue, addAttackPresetValue);
        btnAdvanced.Available = choice.Ids.Count > 0 && CanPay(choice.Outcome);
    }

    void NormalCallback(Node cell, int index)
    {
        var item = cell.Get<PickableItem>();
        item.SetData(_equipVoList[index - 1]);
        item.SetSelect(choice.Has(_equipVoList[index - 1]));
    }

    void ClickCellCallBack(Node cell, int index)
    {
        if (choice.Now.IsTop)
        {
            TipsUIManager.Instance.Show("该信物已经满阶");
            return;
        }
        choice.Toggle(_equipVoList[index - 1], _equipVoList[index - 1].level);
        itemList.UpdateList();
        Preview();
    }

    void OnBtnAdvancedClick()
    {
        EquipSystem.Instance.oldEquipLevel = _willUpStarEquipVo.level;
        if (choice.Now.IsTop) TipsUIManager.Instance.Show("该信物已经满阶");
        else if (choice.Ids.Count == 0) TipsUIManager.Instance.Show("请选择专属信物");
        else if (!CanPay(choice.Outcome)) ShowLack(choice.Outcome);
        else if (_personVo == null) EquipSystem.Instance.SendBagEquipLevelUp(_willUpStarEquipVo.id, choice.Ids);
        else EquipSystem.Instance.SendPersonEquipLevelUp(_personVo.id, choice.Ids);
    }
}

/// <summary>A word of success that rises and fades whenever its node is switched on.</summary>
public sealed class ExclusiveTipsAnim : Component
{
    public System.Numerics.Vector2 _initPos = new(0, -70);
    public float _moveToY = 80, _moveTime = .9f;

    Tween _anim;

    protected override void OnActivated()
    {
        var group = Node.GetOrAdd<CanvasGroup>();
        (Box.AnchoredPosition, group.Alpha) = (_initPos, 1);
        _anim = Tween.Sequence()
            .Append(Box.SlideTo(_initPos with { Y = _moveToY }, _moveTime, Ease.InOutExpo))
            .Join(group.FadeTo(0, _moveTime, Ease.InOutExpo))
            .OnComplete(() => Node.Active = false);
    }

    protected override void OnDeactivated() => _anim?.Kill();
}
