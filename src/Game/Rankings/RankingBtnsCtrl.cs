namespace Yunfan.Game;

/// <summary>Buttons like those of the main screen, of which one is selected: at first the first.</summary>
public sealed class RankingBtnsCtrl : Component
{
    public List<MainUIButtonCtrl> buttonCtrls = [];

    protected override void OnFirstFrame()
    {
        foreach (var ctrl in buttonCtrls) ctrl.btn.onClick = () => Select(ctrl);
        Select(buttonCtrls.FirstOrDefault());
    }

    void Select(MainUIButtonCtrl selected)
    {
        foreach (var ctrl in buttonCtrls) ctrl.SetSelect(ctrl == selected);
    }
}

/// <summary>The picture and name of a ranking, as a tab for other pages.</summary>
public sealed class RankListTabCtrl : Component
{
    public Node imgNormal, imgSelect;
    public Image icon;
    public Label rankName;

    TableRankList RankList;

    public void SetData(TableRankList row) => (RankList, icon.Sprite, rankName.Text) = (row, SpriteManager.GetRankList($"tab{row.id}"), row.rankName);
    public void SetSelect(int id) => (imgSelect.Active, imgNormal.Active) = (id == RankList.id, id != RankList.id);
}
