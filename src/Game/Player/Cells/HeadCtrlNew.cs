namespace Yunfan.Game;

/// <summary>A player's head in its frame. Whoever has chosen none shows the first of each.</summary>
public sealed class HeadCtrlNew : Component
{
    public Image photoFrameIcon, photoIcon;

    public void SetData(int headFrameId, int headId)
    {
        photoIcon.Sprite = SpriteManager.GetPersonIcon(headId > 0 ? headId : 1);
        photoFrameIcon.Sprite = SpriteManager.GetHeadFrameIcon(headFrameId > 0 ? headFrameId : 1);
    }

    /// <summary>The signed-in player.</summary>
    public void SetMine() => SetData(HeadModel.Instance.useHeadFrame, HeadModel.Instance.useHead);
}

/// <summary>A hero's face without a frame.</summary>
public sealed class HeadCtrl : Component
{
    public Image photoIcon;

    public void SetIcon(int id) => photoIcon.Sprite = SpriteManager.GetPersonIcon(id);
}
