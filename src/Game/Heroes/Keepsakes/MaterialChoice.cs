namespace Yunfan.Game;

/// <summary>The keepsakes, or briefcases, that the player has picked to be swallowed by another one.</summary>
public sealed class MaterialChoice(Func<int, Advancement> ofRank, int rank, int level, int exp)
{
    readonly Advancement rule = ofRank(rank);
    readonly Dictionary<long, int> expById = [];

    public IReadOnlyCollection<long> Ids => expById.Keys;

    /// <summary>The target as it is, and as the materials would leave it.</summary>
    public Advancement.Outcome Now => rule.With(level, exp, 0);
    public Advancement.Outcome Outcome => rule.With(level, exp, expById.Values.Sum());
    public int LevelsGained => Outcome.Level - level;

    public bool Has(ItemVo material) => expById.ContainsKey(material.id);

    public void Drop(ItemVo material) => expById.Remove(material.id);

    /// <summary>Picks a material or puts it back. Once the choice reaches the top level it takes no more, and says so.</summary>
    public void Toggle(ItemVo material, int materialLevel)
    {
        if (Has(material)) Drop(material);
        else if (Outcome.IsTop) TipsUIManager.Instance.Show("已经可以升到最大星级,不能再选择");
        else expById[material.id] = ofRank(material.rank).ExpAsMaterial(materialLevel, rank);
    }
}

/// <summary>The widgets with which keepsakes and briefcases preview what their materials will do.</summary>
public abstract class AdvancePreviewView : UIViewBase
{
    public ProgressBar barLevel, GreenBarLevel;
    public Label sliderValue, addLevel, addHp, addAttack, consumeNum;
    public Image consumeIcon;
    public Node Cost, NoMaterials;

    public void ShowPreview(MaterialChoice choice, int hpGain, int attackGain)
    {
        var (now, next) = (choice.Now, choice.Outcome);
        bool rises = choice.LevelsGained > 0;
        barLevel.SetPercentage(rises ? 0 : Share(now));
        GreenBarLevel.SetPercentage(choice.Ids.Count > 0 ? Share(next) : 0);
        sliderValue.Text = $"{next.Exp}/{next.Need}";
        addLevel.Text = rises ? $"(+{choice.LevelsGained})" : "";
        addHp.Text = rises ? $"(+{hpGain})" : "";
        addAttack.Text = rises ? $"(+{attackGain})" : "";
        Cost.Active = !now.IsTop;
        consumeIcon.Sprite = SpriteManager.GetItem(next.CostItem);
        consumeNum.Text = next.Cost.ToString();
        consumeNum.Color = CanPay(next) ? UIColors.Text : UIColors.Loss;
    }

    public static bool CanPay(Advancement.Outcome outcome) => BagConfig.Instance.GetItemNum(outcome.CostItem) >= outcome.Cost;

    /// <summary>Says which item the player lacks to pay.</summary>
    public static void ShowLack(Advancement.Outcome outcome) =>
        TipsUIManager.Instance.Show($"{BagConfig.Instance.GetConfig(outcome.CostItem).name}不足");

    static float Share(Advancement.Outcome outcome) => outcome.IsTop ? 0 : (float)outcome.Exp / outcome.Need;
}

/// <summary>An item cell with the mark of being picked.</summary>
public class PickableItem : PropItem
{
    public Node objSelect;

    public void SetSelect(bool isSelect) => objSelect.Active = isSelect;
}
