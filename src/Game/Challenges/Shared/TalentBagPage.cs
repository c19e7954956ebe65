namespace Yunfan.Game;

public class TalentBagView : UIViewBase
{
    public ExpandTipsCircularScrollView ScrollList;
    public ButtonScaler btnClose, bg_return, tips;
    public Node img_empty;
    public TalentCard tipsTalentItem;
}

/// <summary>The talents that a team holds, the best first (layout kind TalentBag). A tap brings a card to the middle.</summary>
public abstract class TalentBagPage : UIPageRelateView<TalentBagView>
{
    const float MoveTime = .2f, Enlarged = 1.7f;

    List<Talent> talents = [];

    protected abstract IEnumerable<(Talent Talent, int Level)> Held();

    public override void OnShow(object[] args)
    {
        talents = [.. Held().Where(static held => held.Talent != null).SelectMany(static held => Enumerable.Repeat(held.Talent, held.Level))
            .OrderByDescending(static talent => talent.Quality)];
        CloseBy(view.btnClose, view.bg_return);
        view.tips.Node.Active = false;
        view.img_empty.Active = talents.Count == 0;
        view.ScrollList.Init((cell, index) => cell.Get<TalentCard>().SetData(talents[index - 1]), Enlarge);
        view.ScrollList.ShowList(talents.Count);
    }

    void Enlarge(Node cell, int index)
    {
        var card = view.tipsTalentItem.Node;
        var home = cell.Get<TalentCard>().qualityBg.Node.Position;
        view.tips.Node.Active = true;
        view.tipsTalentItem.SetData(talents[index - 1]);
        view.tipsTalentItem.SetSelect(true);
        card.Position = home;
        Move(view.tips.Node.Position, Enlarged, () => view.tips.onClick = () => Move(home, 1, () => view.tips.Node.Active = false));

        void Move(System.Numerics.Vector3 to, float scale, Action arrived)
        {
            view.tips.onClick = null;
            card.ScaleTo(scale, MoveTime);
            card.MoveToWorld(to, MoveTime).OnComplete(arrived);
        }
    }
}
