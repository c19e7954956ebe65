namespace Yunfan.Game;

/// <summary>The crest and name of a player's alliance, in rows and on cards of other features.</summary>
public sealed class CampinfoCtrl : Component
{
    public Image _CampIcon;
    public Label _CampName;
    public Node _NotCamp;

    public static Sprite Crest(int campid) => SpriteManager.GetCommonSprite($"icon_camp_{campid}");
    public static Sprite LargeCrest(int campid) => SpriteManager.GetCommonSprite($"icon_campBig_{campid}");

    public void SetData(int campid)
    {
        _CampIcon.Node.Active = campid != 0;
        _NotCamp.Active = campid == 0;
        _CampName.Text = TableDataManager.GetById<TableCamp>(campid, false)?.unionName ?? "";
        if (campid != 0) _CampIcon.Sprite = Crest(campid);
    }
}
