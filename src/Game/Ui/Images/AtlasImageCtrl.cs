namespace Yunfan.Game;

/// <summary>Fills the image on its node from any atlas of the game, unless the image shows something already.</summary>
public sealed class AtlasImageCtrl : Component
{
    public string _atlasName = "", _spriteName = "";

    protected override void OnCreated()
    {
        if (Get<Image>() is { Sprite: null } image) image.Sprite = SpriteManager.GetSpriteByAtlasAndSpriteName(_atlasName, _spriteName);
    }
}
