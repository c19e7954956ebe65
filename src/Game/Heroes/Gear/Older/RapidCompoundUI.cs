using System.Collections;

namespace Yunfan.Game;

public class RapidCompoundUIView : UIViewBase
{
    public ButtonScaler btn_Close, Btn_Ok;
    public Animator bg;
    public AnimationDelegate animationDelegate;
    public ExpandTipsCircularScrollView expandTipsCircularScrollView;
    public Label Txt_CurrencyNum1;
    public Node Empty;
}

/// <summary>
/// Lists groups of gear that could be merged at one stroke. No rule forms such groups and no request merges them, so the page has no
/// door and its button does nothing; testers open it by name.
/// </summary>
public class RapidCompoundUI : UIPageRelateView<RapidCompoundUIView>
{
    readonly HashSet<int> picks = [];

    ExpandTipsCircularScrollView List => view.expandTipsCircularScrollView;

    public override void OnShow(object[] args)
    {
        view.btn_Close.onClick = Leave;
        view.animationDelegate.animationDelegateEnum = OnAnimation;
        view.Txt_CurrencyNum1.Text = "0";
        ShowGroups([]);
        List.ScrollRectView.Enabled = false;
        view.bg.Play("commonTipsPageIn");
    }

    /// <summary>Each group has two or three pieces.</summary>
    public void ShowGroups(List<List<ItemVo>> groups)
    {
        picks.Clear();
        List.Init((cell, index) => cell.View<RapidCompoundItem>().ShowGroup(groups[index - 1], picks.Contains(index), () => Pick(index)));
        List.ShowList(groups.Count);
        view.Empty.Active = groups.Count == 0;
    }

    /// <summary>Each result is shown behind the item that it is made from, which has the id before its own.</summary>
    public void ShowResults(List<int> ids)
    {
        List.Init((cell, index) => cell.View<RapidCompoundItem>().ShowResult(ids[index - 1]));
        List.ShowList(ids.Count);
        view.Empty.Active = ids.Count == 0;
    }

    public void OnCompounded(List<int> ids)
    {
        Leave();
        UIManager.Instance.OpenPage(nameof(RapidComSuccessfulUI), ids);
    }

    void Pick(int index)
    {
        if (!picks.Remove(index)) picks.Add(index);
        List.UpdateList();
    }

    void Leave() => view.bg.Play("commonTipsPageOut");

    void OnAnimation(AnimationDelegate.AnimationType moment)
    {
        if (moment == AnimationDelegate.AnimationType.PageIn) List.ScrollRectView.Enabled = true;
        else if (moment == AnimationDelegate.AnimationType.PageOut) UIManager.Instance.ClosePage(ID);
    }
}

public class RapidCompoundItem : UIViewBase
{
    public Node obj_1, obj_2, img_Pick;
    public PropItem obj_Item1, obj_Item2, obj_Item3, obj_Item21, obj_Item22;
    public ButtonScaler btn_Pick;

    public void ShowGroup(List<ItemVo> group, bool isPicked, Action pick)
    {
        (obj_1.Active, obj_2.Active, img_Pick.Active) = (true, false, isPicked);
        obj_Item1.SetData(group[0]);
        obj_Item2.SetData(group[1]);
        obj_Item3.SetData(group.ElementAtOrDefault(2));
        obj_Item3.Node.Active = group.Count > 2;
        btn_Pick.onClick = pick;
    }

    public void ShowResult(int id)
    {
        (obj_1.Active, obj_2.Active) = (false, true);
        obj_Item21.SetData(id - 1, 1);
        obj_Item22.SetData(id, 1);
    }
}

public class RapidComSuccessfulUIView : UIViewBase
{
    public ButtonScaler btn_Close;
    public Animator bg;
    public AnimationDelegate animationDelegate;
    public RapidComSuccessfulUIBinder rapidComSuccessfulUIBinder;
}

/// <summary>What a rapid merge has made. Opened with the list of item ids. Only testers open it.</summary>
public class RapidComSuccessfulUI : UIPageRelateView<RapidComSuccessfulUIView>
{
    public override void OnShow(object[] args)
    {
        this.CloseByClip(view.btn_Close, view.bg, view.animationDelegate, "commonTipsPageOut");
        view.rapidComSuccessfulUIBinder.Reveal(args.Arg<List<int>>(0) ?? []);
    }
}

/// <summary>Lets the items pop in one after another.</summary>
public sealed class RapidComSuccessfulUIBinder : Component
{
    const float SecondsApart = .2f;

    public Node obj_Parent, obj_Item;

    public void Reveal(List<int> ids)
    {
        StopRoutines();
        obj_Parent.DestroyChildren();
        StartRoutine(OneByOne(ids));
    }

    IEnumerator OneByOne(List<int> ids)
    {
        foreach (int id in ids)
        {
            var item = obj_Item.Copy(obj_Parent);
            item.Active = true;
            item.Get<PropItem>().SetData(id, 1);
            item.Get<Animator>().Play("PropIn");
            yield return new Seconds(SecondsApart);
        }
    }
}
