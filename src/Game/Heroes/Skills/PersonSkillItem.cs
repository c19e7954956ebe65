namespace Yunfan.Game;

/// <summary>A skill as an icon with its level and name, or with the level that will open it.</summary>
public sealed class PersonSkillItem : Component
{
    public enum ShowTagType { one = 0, All = 1 }

    public ButtonScaler btn;
    public Image skillIcon, skillIconBg, _levelBg;
    public Node unLock, lockObj, _selectFrame;
    public Label skillLevel, openText, _SkillName;
    public PersonSkillTagCtrl _tagCtrl;
    public ShowTagType _ShowTagType;

    PersonSkillClientVo skill;

    /// <summary>0 without a skill.</summary>
    public int getId => skill?.personSkillConfigVo?.GetID() ?? 0;

    /// <summary>A click explains the skill.</summary>
    public void Init() => btn.onClick = () => UIManager.Instance.OpenPage(nameof(PersonSkillInfoUI2022), skill);

    /// <summary>A click tells the owner which one it was.</summary>
    public void Init2(int index, Action<int> callback) => btn.onClick = index < 0 ? null : () => callback?.Invoke(index);

    public void SetData(PersonSkillClientVo entry)
    {
        SetDataSurm(entry);
        SetSelectFrame(false);
        (unLock.Active, lockObj.Active) = (entry.skillIsOpen, !entry.skillIsOpen);
        // The skills of monsters have no levels.
        _levelBg.Node.Active = entry.curSkillLevel > 0;
        _levelBg.Sprite = entry.personSkillConfigVo.GetSkillLevelBgIcon();
        skillLevel.Text = entry.curSkillLevel.ToString();
        openText.Text = $"{entry.openLevel}级解锁";
        if (!_tagCtrl) return;
        if (_ShowTagType == ShowTagType.All) _tagCtrl.SetAllTag(entry.personSkillConfigVo.tableData);
        else _tagCtrl.SetOneTag(entry.personSkillConfigVo.tableData);
    }

    /// <summary>Icon and name alone, for a skill that is about to open.</summary>
    public void SetDataSurm(PersonSkillClientVo entry)
    {
        skill = entry;
        unLock.Active = lockObj.Active = false;
        skillIcon.Sprite = entry.personSkillConfigVo.GetSkillIcon();
        skillIconBg.Sprite = entry.personSkillConfigVo.GetSkillBgIcon();
        if (_SkillName) _SkillName.Text = entry.personSkillConfigVo.GetName();
    }

    public void SetSelectFrame(bool selected)
    {
        if (_selectFrame) _selectFrame.Active = selected;
    }
}
