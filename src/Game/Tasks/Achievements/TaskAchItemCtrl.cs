namespace Yunfan.Game;

/// <summary>A row for a list of achievements by kind (<see cref="TableTaskAch"/>).</summary>
public sealed class TaskAchItemCtrl : Component
{
    public Image moneyIcon, achIcon;
    public Label achName, moneyCost, achDes, achAttName, achAttValue, progressValue;
    public ProgressBarAnimation progressBarAnimation;
    public ButtonScaler btnGo, btnGet;
    public Node finishFlag;

    public void SetData(TaskAchInfoVo value, Action<TableTaskAch> actGo)
    {
        if (TableDataManager.GetById<TableTaskAch>(value.id) is not { } row) return;
        var award = StrParser.ItemsOf(row.awards)[0];
        progressValue.Text = $"{value.curValue}/{row.targetNum}";
        progressBarAnimation.SetPercentage((float)value.curValue / row.targetNum);
        achIcon.Sprite = SpriteManager.GetTaskAchList("img_type_" + row.icon);
        moneyIcon.Sprite = SpriteManager.GetItem(award.id);
        (moneyCost.Text, achName.Text, achDes.Text) = ($"{award.num}", row.title, row.desc);
        (achAttName.Text, achAttValue.Text) = (row.attType[0] == "0" ? "生命" : "攻击", "+" + row.attType[1]);
        btnGo.onClick = () => actGo?.Invoke(row);
        btnGet.onClick = () => MileStoneSystem.Instance.SendTaskAchGetReward(value.id);

        bool isReached = value.curValue >= row.targetNum;
        btnGet.Node.Active = isReached && !value.reward;
        btnGo.Node.Active = !isReached && !value.reward;
        finishFlag.Active = value.reward;
    }
}

/// <summary>The tab of one kind of achievements.</summary>
public sealed class TaskAchListTabCtrl : TaskTabCtrl
{
    public Image icon;
    public Label rankName;
    TableTaskAchList kind;

    public void SetData(TableTaskAchList row)
    {
        kind = row;
        icon.Sprite = SpriteManager.GetTaskAchList($"img_tab_{row.id}");
        rankName.Text = row.achName;
        CheckRedPoint();
    }

    public void CheckRedPoint() => SetPointVisible(MileStoneModel.Instance.GetTaskAchByType(kind.id)
        .Exists(m => !m.reward && m.curValue >= TableDataManager.GetById<TableTaskAch>(m.id).targetNum));

    public void SetSelect(int index) => SetSelect(index == kind.id);
}

/// <summary>A tab with two looks and a red point.</summary>
public class TaskTabCtrl : Component
{
    public Node imgNormal, imgSelect, imgRedPoint;

    public void SetSelect(bool value) => (imgSelect.Active, imgNormal.Active) = (value, !value);
    public void SetPointVisible(bool value) => imgRedPoint.Active = value;
}
