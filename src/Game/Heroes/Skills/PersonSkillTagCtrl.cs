namespace Yunfan.Game;

/// <summary>A row of tags that say what kind of skill it is. The layout has the first tag; further ones are its copies.</summary>
public sealed class PersonSkillTagCtrl : Component
{
    public void SetAllTag(TableMTSkill skill) => Show(skill, int.MaxValue);
    public void SetOneTag(TableMTSkill skill) => Show(skill, 1);

    void Show(TableMTSkill skill, int most)
    {
        var tags = (skill.AttackTypeTagBgID ?? []).Zip(skill.SkillAttackType?.Split('|') ?? []).Take(most).ToList();
        while (Node.ChildCount < tags.Count) Node.Children[0].Copy(Node);
        foreach (var (index, tag) in Node.Children.Index())
        {
            tag.Active = index < tags.Count;
            if (tag.Active) tag.Get<PersonSkillTabItem>().SetData(tags[index].First, tags[index].Second);
        }
    }
}

public sealed class PersonSkillTabItem : Component
{
    static readonly string[] outlines = ["#36B12D", "#35AAE9", "#A665F7", "#E49B4D", "#D61A10"];

    public Image bg;
    public Label text;

    public void SetData(int tagId, string name)
    {
        bg.Sprite = SpriteManager.GetPersonSkillTabIcon(tagId);
        (text.Text, text.OutlineColor) = (name, Color.Parse(outlines.ElementAtOrDefault(tagId - 1) ?? "#FFFFFF"));
    }
}
