namespace Yunfan.Game;

public class MazeLineupView : UIViewBase
{
    public ExpandTipsCircularScrollView ScrollList, ScrollListUp;
    public ButtonScaler btnBack, btnOneBattle, btnStarChallenge;
    public Label count;
}

/// <summary>The places of a line-up above the heroes who can take them. A tap moves a hero from one list to the other.</summary>
public abstract class MazeLineupPage<TView, THero> : UIPageRelateView<TView> where TView : MazeLineupView, new() where THero : class
{
    const int FullWord = 31300008, TwinWord = 31300009, NobodyWord = 31300010;

    List<THero> candidates = [];

    protected Lineup<THero> lineup { get; private set; }

    protected virtual bool TakesTaps => true;
    protected virtual bool CanJoin(THero hero) => true;

    /// <summary>Null is an empty place.</summary>
    protected abstract void Fill(RLM_PersonItem card, THero hero);

    /// <summary>The player is content with a line-up of at least one.</summary>
    protected abstract void Start();

    protected void Offer(List<THero> heroes, int places, Func<THero, int> templateOf, IEnumerable<THero> chosen)
    {
        candidates = heroes;
        lineup = new([], places, templateOf) { FullTip = WordConfig.GetText(FullWord), TwinTip = WordConfig.GetText(TwinWord) };
        lineup.Fill(chosen.Where(CanJoin));

        CloseBy(view.btnBack);
        view.btnOneBattle.onClick = FillUp;
        view.btnStarChallenge.onClick = () =>
        {
            if (lineup.Chosen.Count == 0) TipsUIManager.Instance.ShowWordsById(NobodyWord);
            else Start();
        };
        view.ScrollList.Init(FillCandidate, (_, index) => Toggle(candidates[index - 1]));
        view.ScrollListUp.Init((cell, index) => Fill(RLM_PersonItem.Of(cell), At(index)), (_, index) => Toggle(At(index)));
        view.ScrollList.ShowList(candidates.Count);
        view.ScrollListUp.ShowList(places);
        ShowChoice();
    }

    THero At(int place) => lineup.Chosen.ElementAtOrDefault(place - 1);

    void FillCandidate(Node cell, int index)
    {
        var card = RLM_PersonItem.Of(cell);
        Fill(card, candidates[index - 1]);
        card.SetSelect(lineup.Has(candidates[index - 1]));
    }

    void Toggle(THero hero)
    {
        if (hero != null && TakesTaps && CanJoin(hero) && lineup.Toggle(hero)) ShowChoice();
    }

    void FillUp()
    {
        lineup.Fill(candidates.Where(CanJoin));
        ShowChoice();
    }

    void ShowChoice()
    {
        view.count.Text = $"{lineup.Chosen.Count}/{lineup.Limit}";
        view.btnStarChallenge.Available = lineup.Chosen.Count > 0;
        view.ScrollList.UpdateList();
        view.ScrollListUp.UpdateList();
    }
}
